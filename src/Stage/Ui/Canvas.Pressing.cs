using System.Numerics;
using Stage.Nodes;
using Stage.Pointers;

namespace Stage.Ui;

// Finds what lies under a finger: the reverse of the order in which things are drawn.
public sealed partial class Canvas
{
    Component? ITouchLayer.Find(Vector2 screen, out Vector2 point)
    {
        point = default;
        // The press before this one may have opened something in the same frame: its buttons are not in their places yet.
        Layouts.Settle();
        if (!Matrix3x2.Invert(ToScreen, out var toWorld))
            return null;
        var world = Vector2.Transform(screen, toWorld);
        point = Node.ToLocal(world);
        return Above == null || LetThrough(Node.Parent, world) ? Find(Node, world) : null;
    }

    /// <summary>Whether the masks and groups around a canvas let a press reach it.</summary>
    private static bool LetThrough(Node? node, Vector2 world)
    {
        for (; node != null; node = node.Parent)
        {
            if (node.Get<Group>() is { BlocksPresses: false, IsLive: true }
                || (node.Get<Mask>() is { IsLive: true } mask && !mask.Box().Area.Contains(node.ToLocal(world))))
                return false;
        }
        return true;
    }

    private Component? Find(Node node, Vector2 world)
    {
        // What is scaled to nothing cannot be seen either, and every point would seem to be its middle.
        if (!node.IsVisible || node.WorldMatrix.GetDeterminant() == 0)
            return null;
        var components = node.Components;
        for (var i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                case Group { BlocksPresses: false, IsLive: true }:
                case Mask { IsLive: true } mask when !mask.Box().Area.Contains(node.ToLocal(world)):
                case Canvas { IsLive: true } canvas when canvas != this:
                    return null;
            }
        }

        var children = node.Children;
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (Find(children[i], world) is { } found)
                return found;
        }

        for (var i = components.Count - 1; i >= 0; i--)
        {
            if (!components[i].IsLive)
                continue;
            if (components[i] is Graphic { IsTarget: true } graphic && graphic.Contains(node.ToLocal(world)))
                return graphic;
            if (components[i] is Control control && control.Reaches(node.ToLocal(world)))
                return control;
        }
        return null;
    }
}
