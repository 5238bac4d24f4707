using Stage.Nodes;

namespace Stage.Ui;

/// <summary>One look that the rows of a <see cref="RecyclingList"/> can have.</summary>
/// <param name="length">Its height, or its width in a list that runs sideways.</param>
/// <param name="build">Builds an empty row, only as many as are seen at once.</param>
/// <param name="show">Fills a row with the data of an index. The row may have shown another one before.</param>
public sealed class RowKind(float length, Action<Node> build, Action<Node, int> show)
{
    internal readonly Stack<Node> Idle = new();

    public float Length { get; } = length;

    public Action<Node> Build { get; } = build;

    public Action<Node, int> Show { get; } = show;

    /// <summary>Called when a row is no longer seen, to stop what it plays or loads.</summary>
    public Action<Node, int>? Hide { get; init; }

    /// <summary>In a grid it takes a line of its own, as a heading does.</summary>
    public bool IsWide { get; init; }
}
