using System.Numerics;
using Stage.Drawing;

namespace Game.Services;

// Where items lie: from the top left of the content, downwards below 0.
public sealed partial class GDKScrollView
{
    private const int FLAG_SCROLL_DIRECTION = 1;

    private readonly List<Rect> placed = [];

    /// <summary>How far the items up to each index reach, for a tall one may reach beyond those after it.</summary>
    private readonly List<float> reach = [];

    private bool IsVertical => ((int)layoutType & FLAG_SCROLL_DIRECTION) != 0;

    /// <summary>The place of an item; empty for an index without one.</summary>
    public Rect GetItemLocalRect(int index) => index >= 0 && index < placed.Count ? placed[index] : default;

    /// <summary>Forgets the places from an index on.</summary>
    private void Forget(int from)
    {
        if (from >= placed.Count)
            return;
        placed.RemoveRange(from, placed.Count - from);
        reach.RemoveRange(from, reach.Count - from);
    }

    private void Measure()
    {
        var view = Scroll.Box.Size;
        for (var i = placed.Count; i < _dataCount; i++)
        {
            var size = _itemSizeFunc?.Invoke(i) ?? defaultItemSize;
            var corner = i == 0 ? Vector2.Zero : Next(placed[i - 1], view);
            placed.Add(new Rect(corner.X, corner.Y - size.Y, size.X, size.Y));
            reach.Add(i == 0 ? End(i) : Math.Max(reach[i - 1], End(i)));
        }

        var content = Scroll.Content;
        var end = reach.Count == 0 ? 0 : reach[^1];
        if (IsVertical)
            content.Height = end;
        else
            content.Width = end;
    }

    /// <summary>The top left corner of the item after one. A line breaks where another item of the same size would not fit.</summary>
    private Vector2 Next(in Rect before, Vector2 view)
    {
        switch (layoutType)
        {
            case ItemLayoutType.Vertical:
                return new Vector2(before.X, before.Y);
            case ItemLayoutType.Horizontal:
                return new Vector2(before.Right, before.Top);
            case ItemLayoutType.VerticalThenHorizontal:
                return before.Y - before.Height < -view.Y ? new Vector2(before.Right, 0) : new Vector2(before.X, before.Y);
            default:
                return before.Right + before.Width > view.X ? new Vector2(0, before.Y) : new Vector2(before.Right, before.Top);
        }
    }

    /// <summary>The items in sight. One that only touches the edge is not.</summary>
    private (int First, int Last) Seen()
    {
        var offset = IsVertical ? Scroll.Offset.Y : Scroll.Offset.X;
        var length = IsVertical ? Scroll.Box.Height : Scroll.Box.Width;
        var first = FirstAfter(offset);
        var last = first;
        while (last < placed.Count && Start(last) < offset + length)
            last++;
        return (first, last - 1);
    }

    private float Start(int index) => IsVertical ? -placed[index].Top : placed[index].X;

    private float End(int index) => IsVertical ? -placed[index].Y : placed[index].Right;

    /// <summary>The first item of which something lies after an offset, found by halves.</summary>
    private int FirstAfter(float offset)
    {
        int low = 0, high = placed.Count;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (reach[middle] > offset)
                high = middle;
            else
                low = middle + 1;
        }
        return low;
    }
}
