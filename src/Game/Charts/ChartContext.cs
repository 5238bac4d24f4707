namespace Game.Charts;

/// <summary>
/// What the engine must know beside the notes while a chart plays. The run takes it over with the notes.
/// </summary>
public sealed class ChartContext
{
    /// <summary>Ticks in one tile length.</summary>
    public float TickPerTile { get; set; }

    /// <summary>Mood changes in the order of the file: chart time and mood.</summary>
    public List<(float time, int mood)> MoodMap { get; set; } = [];

    public bool CheckOverlappedNotes { get; set; }

    /// <summary>The tile kind to teach in this song: 0 none, 1 slide, 2 companion, 3 big tile.</summary>
    public int MusicTutorial { get; set; }

    /// <summary>Beats per minute; 0 when the chart does not know.</summary>
    public int BeatsPerMinute { get; set; }
}
