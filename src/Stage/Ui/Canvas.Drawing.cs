using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;

namespace Stage.Ui;

// Draws the tree: a node's own pictures first, its children over them, later siblings over earlier ones.
public sealed partial class Canvas
{
    /// <summary>The masks around what is being drawn, from the outermost in.</summary>
    private readonly List<(Mask Mask, Matrix3x2 Place)> masks = [];

    void IView.Draw(Painter painter) => DrawTree(painter, ToScreen, new Rect(0, 0, Screen.Width, Screen.Height));

    /// <param name="view">From the nodes' world to pixels of the phone.</param>
    /// <param name="seen">What can be seen, in pixels of the phone.</param>
    internal void DrawTree(Painter painter, in Matrix3x2 view, in Rect seen)
    {
        masks.Clear();
        // What fades or cuts the canvas around this one does the same to this one.
        if (Above != null)
        {
            painter.Alpha = Group.AlphaAbove(Node.Parent);
            PushMasksAbove(painter, Node.Parent, view);
        }
        var around = masks.Count;
        DrawNode(painter, Node, view, seen);
        for (var i = 0; i < around; i++)
            painter.PopClip();
        painter.Alpha = 1;
    }

    private void PushMasksAbove(Painter painter, Node? node, in Matrix3x2 view)
    {
        if (node == null)
            return;
        PushMasksAbove(painter, node.Parent, view);
        if (node.Get<Mask>() is not { IsLive: true } mask)
            return;
        masks.Add((mask, node.WorldMatrix * view));
        Push(painter, masks[^1]);
    }

    private void DrawNode(Painter painter, Node node, Matrix3x2 view, in Rect seen)
    {
        if (!node.IsVisible)
            return;
        var alpha = painter.Alpha;
        Mask? mask = null;
        var components = node.AllComponents;
        var hasGraphics = false;
        foreach (var component in components)
        {
            if (component is Box || !component.IsLive)
                continue;
            if (component is Graphic)
                hasGraphics = true;
            else if (component is Group group)
                painter.Alpha *= group.Alpha;
            else if (component is Control control)
                control.Dress(painter, ref view);
            else if (component is Mask found)
                mask = found;
            else if (component is Canvas other && other != this)
                return;
        }

        if (painter.Alpha > 0.002f)
        {
            foreach (var component in hasGraphics ? components : [])
            {
                if (component is Graphic { IsLive: true } graphic && graphic.Colour.A > 0)
                    DrawGraphic(painter, graphic, view, seen);
            }
            DrawChildren(painter, node, mask, view, seen);
        }
        painter.Alpha = alpha;
    }

    private void DrawChildren(Painter painter, Node node, Mask? mask, in Matrix3x2 view, in Rect seen)
    {
        var children = node.AllChildren;
        if (children.IsEmpty)
            return;
        var inside = seen;
        if (mask != null)
        {
            var place = node.WorldMatrix * view;
            inside = seen.Common(mask.Box().Area.Through(place));
            if (inside.IsEmpty)
                return;
            masks.Add((mask, place));
            Push(painter, masks[^1]);
        }
        foreach (var child in children)
            DrawNode(painter, child, view, inside);
        if (mask != null)
        {
            masks.RemoveAt(masks.Count - 1);
            painter.PopClip();
        }
    }

    private void DrawGraphic(Painter painter, Graphic graphic, in Matrix3x2 view, in Rect seen)
    {
        var place = graphic.Node.WorldMatrix * view;
        var area = graphic.Box.Area;
        var outside = graphic.IgnoresMasks && masks.Count > 0;
        if (!outside && !area.Grown(graphic.Overhang).Through(place).Overlaps(seen))
            return;

        // Clips only ever narrow, so they are taken off and put on again.
        for (var i = 0; outside && i < masks.Count; i++)
            painter.PopClip();
        var alpha = painter.Alpha;
        painter.Transform = place;
        try
        {
            graphic.Draw(painter, area);
        }
        catch (Exception exception)
        {
            Fault.Report(graphic, exception);
        }
        painter.Alpha = alpha;
        for (var i = 0; outside && i < masks.Count; i++)
            Push(painter, masks[i]);
    }

    private static void Push(Painter painter, in (Mask Mask, Matrix3x2 Place) it)
    {
        painter.Transform = it.Place;
        if (it.Mask.Radius > 0)
            painter.PushClip(it.Mask.Box().Area, it.Mask.Radius);
        else
            painter.PushClip(it.Mask.Box().Area);
    }
}
