/*
 * Lays children out in a line along one axis, fixed at construction, and aligns each one across
 * the other. Wanted adds up lengths along the line but takes the greatest across it; Arrange hands
 * each child its place and length through Put. Layouts arranges axis 0 before axis 1, so heights
 * can follow from widths.
 */
namespace Stage.Ui;

/// <summary>Places children one after another.</summary>
public abstract class LineLayout : LayoutGroup
{
    private LayoutSize width;
    private LayoutSize height;
    private bool isReversed;

    private protected LineLayout(int axis) => Along = axis;

    private int Along { get; }

    /// <summary>How wide the children become.</summary>
    public LayoutSize Width
    {
        get => width;
        set => Set(ref width, value);
    }

    /// <summary>How high the children become.</summary>
    public LayoutSize Height
    {
        get => height;
        set => Set(ref height, value);
    }

    /// <summary>Begins with the last child.</summary>
    public bool IsReversed
    {
        get => isReversed;
        set => Set(ref isReversed, value);
    }

    internal override float Wanted(int axis)
    {
        var items = Items();
        var length = 0f;
        foreach (var item in items)
        {
            var wanted = Layouts.Wanted(item, axis, SizeOn(axis));
            length = axis == Along ? length + wanted : Math.Max(length, wanted);
        }
        if (axis == Along)
            length += Spacing * Math.Max(items.Count - 1, 0);
        return length + PaddingAlong(axis);
    }

    internal override void Arrange(int axis)
    {
        var start = axis == 0 ? Padding.Left : Padding.Top;
        var room = Box.Size[axis] - PaddingAlong(axis);
        // Put measures downwards from the top while Align.Y grows upwards, so 1 becomes 0 here.
        var align = axis == 0 ? Align.X : 1 - Align.Y;
        if (axis == Along)
            ArrangeLine(axis, start, room, align);
        else
            ArrangeAcross(axis, start, room, align);
    }

    private void ArrangeLine(int axis, float start, float room, float align)
    {
        var items = Items();
        var size = SizeOn(axis);
        var free = room - Spacing * Math.Max(items.Count - 1, 0);
        var shares = 0f;
        foreach (var item in items)
        {
            free -= Layouts.Wanted(item, axis, size);
            shares += item.Item?.Share ?? 1;
        }
        // Shares adding up to 0 would divide by zero below, so the line is aligned instead.
        var fills = size == LayoutSize.Fill && shares > 0;
        // Negative free room is not shared out: children keep their lengths and the line
        // overhangs, at 0.5 equally on both ends.
        var at = start + (fills && free > 0 ? 0 : free * align);
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[isReversed ? items.Count - 1 - i : i];
            var length = Layouts.Wanted(item, axis, size);
            // With room 300, spacing 20 and two children wanting 50, free is 180; shares 1 and 2
            // give 110 and 170.
            if (fills && free > 0)
                length += free * (item.Item?.Share ?? 1) / shares;
            Put(item, axis, at, length);
            at += length + Spacing;
        }
    }

    private void ArrangeAcross(int axis, float start, float room, float align)
    {
        var size = SizeOn(axis);
        foreach (var item in Items())
        {
            // Fill gives each child the whole room here, whatever its Share.
            var length = size == LayoutSize.Fill ? room : Layouts.Wanted(item, axis, size);
            Put(item, axis, start + (room - length) * align, length);
        }
    }

    private LayoutSize SizeOn(int axis) => axis == 0 ? width : height;
}
