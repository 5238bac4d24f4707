using System.Numerics;
using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Short ways to build an interface: <c>new Node("Title", panel).Box().Place(Anchor.Top, 0, -80, 600, 90)</c>.</summary>
public static class Boxes
{
    /// <summary>The node's rectangle, made when it has none yet.</summary>
    public static Box Box(this Node node)
    {
        if (node.Get<Box>() is { } known)
            return known;
        var box = node.Add<Box>();
        // Children may have been there before.
        box.Arrange(box.Position, true);
        return box;
    }

    public static Box Box(this Component component) => component.Node.Box();

    /// <summary>A new node with a rectangle below this one.</summary>
    public static Box AddBox(this Node parent, string name) => new Node(name, parent).Box();

    /// <inheritdoc cref="AddBox(Node, string)"/>
    public static Box AddBox(this Box parent, string name) => parent.Node.AddBox(name);

    /// <summary>Covers the whole parent, less a margin on all sides.</summary>
    public static Box Fill(this Box box, float margin = 0) => box.Fill(margin, margin, margin, margin);

    public static Box Fill(this Box box, float left, float bottom, float right, float top)
    {
        box.SetAnchors(Vector2.Zero, Vector2.One);
        box.SetOffsets(new Vector2(left, bottom), new Vector2(-right, -top));
        return box;
    }

    /// <summary>Puts the box at a point of its parent with the same point of its own on it, shifted by an offset.</summary>
    /// <param name="anchor">One of <see cref="Anchor"/>, or any point from (0, 0) at the bottom left to (1, 1).</param>
    public static Box Place(this Box box, Vector2 anchor, Vector2 offset, Vector2 size)
    {
        box.Pivot = anchor;
        box.SetAnchors(anchor, anchor);
        box.Extra = size;
        box.Position = offset;
        return box;
    }

    public static Box Place(this Box box, Vector2 anchor, float x, float y, float width, float height) =>
        box.Place(anchor, new Vector2(x, y), new Vector2(width, height));

    /// <summary>As <see cref="Place(Box, Vector2, Vector2, Vector2)"/>, with a pivot of its own: a button that grows around its middle.</summary>
    public static Box PlaceMiddle(this Box box, Vector2 anchor, float x, float y, float width, float height)
    {
        box.Pivot = Anchor.Middle;
        box.SetAnchors(anchor, anchor);
        box.Extra = new Vector2(width, height);
        box.Position = new Vector2(x, y);
        return box;
    }

    /// <summary>A strip along the top, as wide as the parent less the margins.</summary>
    public static Box FillTop(this Box box, float height, float down = 0, float left = 0, float right = 0)
    {
        box.Pivot = Anchor.Top;
        box.SetAnchors(Anchor.TopLeft, Anchor.TopRight);
        box.SetOffsets(new Vector2(left, -down - height), new Vector2(-right, -down));
        return box;
    }

    /// <summary>A strip along the bottom.</summary>
    public static Box FillBottom(this Box box, float height, float up = 0, float left = 0, float right = 0)
    {
        box.Pivot = Anchor.Bottom;
        box.SetAnchors(Anchor.BottomLeft, Anchor.BottomRight);
        box.SetOffsets(new Vector2(left, up), new Vector2(-right, up + height));
        return box;
    }

    /// <summary>A strip along the left side.</summary>
    public static Box FillLeft(this Box box, float width, float inset = 0, float bottom = 0, float top = 0)
    {
        box.Pivot = Anchor.Left;
        box.SetAnchors(Anchor.BottomLeft, Anchor.TopLeft);
        box.SetOffsets(new Vector2(inset, bottom), new Vector2(inset + width, -top));
        return box;
    }

    /// <summary>A strip along the right side.</summary>
    public static Box FillRight(this Box box, float width, float inset = 0, float bottom = 0, float top = 0)
    {
        box.Pivot = Anchor.Right;
        box.SetAnchors(Anchor.BottomRight, Anchor.TopRight);
        box.SetOffsets(new Vector2(-inset - width, bottom), new Vector2(-inset, -top));
        return box;
    }

    /// <summary>Adds a component to the box's node.</summary>
    public static T With<T>(this Box box, Action<T>? setup = null) where T : Component, new() => box.Node.Add(setup);
}
