namespace Stage.Ui;

/// <summary>What becomes of a text that is larger than its box.</summary>
public enum TextOverflow
{
    /// <summary>It is drawn over the edge.</summary>
    Show,

    /// <summary>It ends at the edge.</summary>
    Cut,

    /// <summary>It ends where it still fits, with "…".</summary>
    Shorten,

    /// <summary>A line that is too long runs through its box, again and again. For styles that do not wrap.</summary>
    Scroll,
}
