using System.Numerics;

namespace Stage.Ui;

/// <summary>Places children in rows of equal cells, from the top left.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 cell = new(100);
    private int columns;

    public Vector2 Cell
    {
        get => cell;
        set => Set(ref cell, value);
    }

    /// <summary>Cells in a row; 0 takes as many as the width holds.</summary>
    public int Columns
    {
        get => columns;
        set => Set(ref columns, value);
    }

    private int ColumnsNow =>
        columns > 0 ? columns : Math.Max(1, (int)((Box.Width - PaddingAlong(0) + Spacing + 0.01f) / (cell.X + Spacing)));

    internal override float Wanted(int axis)
    {
        var count = Items().Count;
        var cells = axis == 0
            ? columns > 0 ? Math.Min(columns, count) : Math.Min(ColumnsNow, count)
            : (count + ColumnsNow - 1) / ColumnsNow;
        return PaddingAlong(axis) + cells * cell[axis] + Math.Max(cells - 1, 0) * Spacing;
    }

    internal override void Arrange(int axis)
    {
        var items = Items();
        var across = ColumnsNow;
        var free = Box.Size[axis] - Wanted(axis);
        var start = axis == 0 ? Padding.Left + free * Align.X : Padding.Top + free * (1 - Align.Y);
        for (var i = 0; i < items.Count; i++)
            Put(items[i], axis, start + (axis == 0 ? i % across : i / across) * (cell[axis] + Spacing), cell[axis]);
    }
}
