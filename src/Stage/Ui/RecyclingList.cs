using System.Numerics;
using System.Runtime.InteropServices;
using Stage.Drawing;
using Stage.Nodes;

namespace Stage.Ui;

/// <summary>Rows or cells in a <see cref="ScrollView"/> of the same node, of which only those exist that are seen.</summary>
public sealed class RecyclingList : Component
{
    private readonly List<Cell> cells = [];
    private readonly List<Row> rows = [];
    private ScrollView? scroll;
    private int count;
    private int shapeSeen = -1;
    private bool isStale = true;

    /// <summary>Where an index lies along the list, and in which column. <paramref name="LineEnd"/> never falls from one to the next.</summary>
    private readonly record struct Cell(float Start, float Length, float LineEnd, int Column, bool IsWide);

    private readonly record struct Row(int Index, RowKind Kind, Node Node);

    /// <summary>The look of all rows; lists with several set <see cref="KindOf"/> instead.</summary>
    public RowKind? Kind { get; set; }

    public Func<int, RowKind>? KindOf { get; set; }

    /// <summary>The length of each row, where those of a kind differ.</summary>
    public Func<int, float>? LengthOf { get; set; }

    /// <summary>More than one makes a grid.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>Room between lines and between columns.</summary>
    public Vector2 Spacing { get; set; }

    public Border Padding { get; set; }

    /// <summary>How many rows there are. Setting it shows all data anew.</summary>
    public int Count
    {
        get => count;
        set
        {
            count = value;
            Refresh();
        }
    }

    public ScrollView Scroll => scroll ??= Node.GetOrAdd<ScrollView>();

    /// <summary>The indices that are seen, from the first to the last.</summary>
    public (int First, int Last) Seen => rows.Count == 0 ? (0, -1) : (rows[0].Index, rows[^1].Index);

    /// <summary>Raised when other rows are seen than before.</summary>
    public event Action? SeenChanged;

    /// <summary>Measures everything and fills the rows in sight again, after the data has changed.</summary>
    public void Refresh()
    {
        isStale = true;
        if (IsLive)
            Settle();
    }

    /// <summary>Fills a single row again, if it is in sight.</summary>
    public void Refresh(int index)
    {
        if (NodeOf(index) is { } node)
            KindAt(index).Show(node, index);
    }

    /// <summary>The row of an index, while it is in sight.</summary>
    public Node? NodeOf(int index)
    {
        foreach (var row in rows)
        {
            if (row.Index == index)
                return row.Node;
        }
        return null;
    }

    /// <summary>The index that a row shows, asked by the row or anything in it; -1 for none. So a click handler can be added once, in <see cref="RowKind.Build"/>.</summary>
    public int IndexOf(Node? part)
    {
        for (; part != null && part != Node; part = part.Parent)
        {
            foreach (var row in rows)
            {
                if (row.Node == part)
                    return row.Index;
            }
        }
        return -1;
    }

    /// <summary>Shows a row at the start of the view, or so much after it.</summary>
    public void JumpTo(int index, float offset = 0) => Scroll.JumpTo(OffsetOf(index, offset));

    protected override void Created()
    {
        if (rows.Count == 0)
            return;
        // The copy of a list that was in use: its rows are not its own, and the functions it asked stayed behind.
        rows.Clear();
        isStale = true;
        if (Kind == null)
            count = 0;
        foreach (var child in Scroll.Content.Node.Children)
            child.Destroy();
    }

    protected override void Enabled()
    {
        Scroll.Scrolled += ShowSeen;
        Settle();
    }

    protected override void Disabled() => Scroll.Scrolled -= ShowSeen;

    protected override void Update()
    {
        if (isStale || shapeSeen != Scroll.Box.ShapeVersion)
            Settle();
    }

    private int Axis => Scroll.Horizontal && !Scroll.Vertical ? 0 : 1;

    private float PaddingBefore => Axis == 1 ? Padding.Top : Padding.Left;

    private float PaddingAfter => Axis == 1 ? Padding.Bottom : Padding.Right;

    private RowKind KindAt(int index) =>
        KindOf?.Invoke(index) ?? Kind ?? throw new InvalidOperationException($"{this} needs a Kind or KindOf before it can show rows.");

    private Vector2 OffsetOf(int index, float offset)
    {
        if (isStale)
            Measure();
        // Where the first one stands at rest: what lies before it, such as a fading edge, covers none.
        var start = cells.Count == 0 ? 0 : cells[Math.Clamp(index, 0, cells.Count - 1)].Start - cells[0].Start - offset;
        return Axis == 1 ? new Vector2(0, start) : new Vector2(start, 0);
    }

    /// <summary>Brings everything up to date with the data and the size of the view.</summary>
    private void Settle()
    {
        if (isStale)
        {
            Measure();
            // An empty list may only wait for its data, and then goes on where it was.
            if (count > 0)
                Scroll.StayInside();
        }
        shapeSeen = Scroll.Box.ShapeVersion;
        // One of another kind takes those behind it along: rows always are one unbroken run.
        var kept = 0;
        while (kept < rows.Count && rows[kept].Index < count && KindAt(rows[kept].Index) == rows[kept].Kind)
            kept++;
        for (var i = rows.Count - 1; i >= kept; i--)
            Drop(i);
        foreach (var row in rows)
        {
            Place(row.Node, cells[row.Index]);
            row.Kind.Show(row.Node, row.Index);
        }
        ShowSeen();
    }

    private void Measure()
    {
        isStale = false;
        cells.Clear();
        var gap = Spacing[Axis];
        var (start, end, column) = (PaddingBefore, PaddingBefore, 0);
        for (var i = 0; i < count; i++)
        {
            var kind = KindAt(i);
            var length = LengthOf?.Invoke(i) ?? kind.Length;
            if (i > 0 && (column >= Columns || kind.IsWide || cells[i - 1].IsWide))
            {
                start = end + gap;
                column = 0;
            }
            end = Math.Max(end, start + length);
            cells.Add(new Cell(start, length, end, column++, kind.IsWide || Columns == 1));
        }
        var content = Scroll.Content;
        var size = content.Size;
        size[Axis] = end + PaddingAfter;
        content.Size = size;
    }

    private void ShowSeen()
    {
        if (isStale)
            return;
        var from = Scroll.Offset[Axis];
        var to = from + Scroll.Box.Size[Axis];
        var first = FirstAfter(from);
        var last = first;
        while (last < cells.Count && cells[last].Start < to)
            last++;
        last--;
        if (Seen == (first, last) || (rows.Count == 0 && last < first))
            return;

        for (var i = rows.Count - 1; i >= 0; i--)
        {
            if (rows[i].Index < first || rows[i].Index > last)
                Drop(i);
        }
        // What is left is one unbroken run, so new rows come before it or after it.
        var known = rows.Count > 0 ? rows[0].Index : last + 1;
        for (var index = first; index < known; index++)
            rows.Insert(index - first, Take(index));
        for (var index = rows.Count > 0 ? rows[^1].Index + 1 : first; index <= last; index++)
            rows.Add(Take(index));
        SeenChanged?.Invoke();
    }

    /// <summary>The first index of which something lies after an offset.</summary>
    private int FirstAfter(float offset)
    {
        var span = CollectionsMarshal.AsSpan(cells);
        int low = 0, high = span.Length;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (LineEndOf(span, middle) > offset)
                high = middle;
            else
                low = middle + 1;
        }
        return low;
    }

    /// <summary>A line ends with its longest cell, which may come after this one.</summary>
    private float LineEndOf(Span<Cell> span, int index)
    {
        var end = index;
        while (end + 1 < span.Length && span[end + 1].Column > span[end].Column)
            end++;
        return span[end].LineEnd;
    }

    private Row Take(int index)
    {
        var kind = KindAt(index);
        // Lists that show the same kind share its idle rows; those of a list that is gone are gone too.
        Node? node;
        while (kind.Idle.TryPop(out node) && node.IsDestroyed)
        {
        }
        if (node == null)
        {
            node = new Node("Row");
            kind.Build(node);
            node.Box();
        }
        node.SetParent(Scroll.Content.Node);
        Place(node, cells[index]);
        node.IsOn = true;
        kind.Show(node, index);
        return new Row(index, kind, node);
    }

    private void Drop(int at)
    {
        var row = rows[at];
        rows.RemoveAt(at);
        row.Kind.Hide?.Invoke(row.Node, row.Index);
        row.Node.IsOn = false;
        row.Kind.Idle.Push(row.Node);
    }

    private void Place(Node node, in Cell cell)
    {
        var (axis, across) = (Axis, 1 - Axis);
        var content = Scroll.Content.Area;
        var before = across == 0 ? Padding.Left : Padding.Top;
        var room = content.Size[across] - before - (across == 0 ? Padding.Right : Padding.Bottom);
        var width = cell.IsWide ? room : (room - Spacing[across] * (Columns - 1)) / Columns;

        var (size, start) = (Vector2.Zero, Vector2.Zero);
        size[axis] = cell.Length;
        size[across] = width;
        start[axis] = cell.Start;
        start[across] = before + (cell.IsWide ? 0 : cell.Column * (width + Spacing[across]));

        var box = node.Box();
        box.SetAnchors(Anchor.TopLeft, Anchor.TopLeft);
        box.Size = size;
        node.LocalPosition = new Vector3(
            content.Left + start.X + box.Pivot.X * size.X, content.Top - start.Y - (1 - box.Pivot.Y) * size.Y, node.LocalPosition.Z);
    }
}
