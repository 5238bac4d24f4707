using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Places the visible children of its node.</summary>
public abstract class LayoutGroup : Component
{
    private readonly List<Box> items = [];
    private Border padding;
    private float spacing;
    private Vector2 align = Anchor.TopLeft;

    /// <summary>Free room along the sides.</summary>
    public Border Padding
    {
        get => padding;
        set => Set(ref padding, value);
    }

    /// <summary>Free room between two children.</summary>
    public float Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>Where the children gather when there is more room than they need; one of <see cref="Anchor"/>.</summary>
    public Vector2 Align
    {
        get => align;
        set => Set(ref align, value);
    }

    public Box Box => Node.Box();

    protected override void Enabled()
    {
        Box.Layout = this;
        Layouts.Mark(Box);
    }

    protected override void Disabled() => Box.Layout = null;

    /// <summary>The size that it takes to hold all children, with the padding.</summary>
    internal abstract float Wanted(int axis);

    /// <summary>Gives the children their size and place along one axis: 0 for x, 1 for y. The widths are known when the heights come.</summary>
    internal abstract void Arrange(int axis);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsLive)
            Layouts.Mark(Box);
    }

    protected float PaddingAlong(int axis) => axis == 0 ? padding.Left + padding.Right : padding.Bottom + padding.Top;

    /// <summary>The children that take part, in order.</summary>
    private protected List<Box> Items()
    {
        items.Clear();
        var children = Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is { IsOn: true, IsDestroyed: false } child && child.Get<Box>() is { Item: not { Ignored: true } } box)
                items.Add(box);
        }
        return items;
    }

    /// <summary>Puts a child between two distances from the left or from the top.</summary>
    private protected void Put(Box child, int axis, float from, float length)
    {
        var size = child.Size;
        size[axis] = length;
        child.Size = size;
        var area = Box.Area;
        var place = child.Node.LocalPosition;
        if (axis == 0)
            place.X = area.X + from + child.Pivot.X * length;
        else
            place.Y = area.Top - from - (1 - child.Pivot.Y) * length;
        child.Node.LocalPosition = place;
    }
}
