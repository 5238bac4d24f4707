namespace Songs.Scores;

/// <summary>The forms in which the game reads a chart.</summary>
public enum ChartKind
{
    /// <summary>A note file with named tracks.</summary>
    Musical,

    /// <summary>A note file without named tracks, whose lanes are drawn while loading.</summary>
    Older,

    /// <summary>The musical kind, enciphered with the note key of the settings.</summary>
    Enciphered,

    /// <summary>A list of onsets, as an analysis of the recording would give it.</summary>
    Onsets,

    /// <summary>Music without a chart.</summary>
    None,
}

public static class ChartKinds
{
    public static string FileEnding(this ChartKind kind) => kind switch
    {
        ChartKind.Enciphered => ".bin",
        ChartKind.Onsets => ".zelbp4",
        _ => ".mid",
    };
}
