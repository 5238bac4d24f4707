namespace Stage.Ui;

/// <summary>What becomes of a text that is larger than its box.</summary>
public enum TextOverflow
{
    /// <summary>It is drawn over the edge.</summary>
    Show,

    /// <summary>It ends at the edge.</summary>
    Cut,
}
