using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>A grid of equal cells in the scroll view beside it. Only the cells that are seen exist, as copies of one node.</summary>
public sealed class LoopListGridLayout : Component
{
    private RecyclingList? list;

    /// <summary>The node that every cell is a copy of.</summary>
    public Node? OriginObj { get; set; }

    /// <summary>The gap left of each column and above each row.</summary>
    public Vector2 Padding { get; set; } = Vector2.One;

    /// <summary>Columns, whose cells then fill the width; below 0, as many as fit.</summary>
    public int CountItemFit { get; set; } = -1;

    /// <summary>Room below the last row.</summary>
    public float plusContentY { get; set; }

    public int MaxItemCount { get; private set; }

    /// <summary>Called when the player lets go of the list.</summary>
    public Action? EndDragAction { get; set; }

    private bool isDragged;

    /// <summary>Sets the grid up.</summary>
    /// <param name="onUpdateItemByIndex">Fills a cell for an index; the cell may have shown another one before.</param>
    public void InitScrollView(int itemTotalCount, Action<Node, int> onUpdateItemByIndex)
    {
        if (OriginObj is not { } template)
            return;
        template.IsOn = false;
        list ??= Node.GetOrAdd<RecyclingList>();
        var cell = template.Box().Size;
        var room = list.Scroll.Box.Width - Padding.X;
        var columns = CountItemFit > 0 ? CountItemFit : Math.Max(1, (int)(room / (cell.X + Padding.X)));
        if (CountItemFit > 0)
            cell.X = room / columns - Padding.X;

        list.Kind = new RowKind(cell.Y, node =>
        {
            var copy = template.Copy(node);
            copy.Box().Fill();
            copy.IsOn = true;
        }, (node, index) => onUpdateItemByIndex(node.Children[0], index));
        list.Columns = columns;
        list.Spacing = Padding;
        list.Padding = new Border(Padding.X, plusContentY, room - columns * (cell.X + Padding.X) + Padding.X, Padding.Y);
        SetCount(itemTotalCount);
    }

    /// <summary>Another number of cells; those in sight are filled anew.</summary>
    public void SetCount(int count)
    {
        MaxItemCount = count;
        list?.Count = count;
    }

    protected override void Update()
    {
        var dragged = list?.Scroll.IsDragged ?? false;
        if (isDragged && !dragged)
            EndDragAction?.Invoke();
        isDragged = dragged;
    }
}
