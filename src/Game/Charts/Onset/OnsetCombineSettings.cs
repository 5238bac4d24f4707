namespace Game.Charts.Onset;

/// <summary>How lower-ranked channels fill the gaps of the main line.</summary>
public sealed record OnsetCombineSettings
{
    /// <summary>Seconds by which a channel must begin before the main line to open the song.</summary>
    public float MinTimeDistanceToHighPriorityNoteAfterMerge { get; init; } = 0.1f;

    /// <summary>The shortest note that is put into a gap.</summary>
    public float MinNoteDuration { get; init; } = 0.2f;
}
