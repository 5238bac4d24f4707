namespace Songs.Charts;

/// <summary>
/// The ticks of a note file. A tile has as many in every section, so the file's tempo says how fast the lanes run; when a
/// tile is due follows the recording to half a tick.
/// </summary>
public sealed class TileClock
{
    public const int TicksPerTile = 240;

    private readonly List<(double Seconds, long Tick, int Microseconds)> sections = [];

    public TileClock(Chart chart)
    {
        int beat = chart.Performance.Tempo.Changes[0].Microseconds;
        double first = chart.TileSeconds[0];
        TicksPerQuarter = (int)Math.Round(TicksPerTile * beat / 1_000_000.0 / first);
        double[] starts = chart.SectionSeconds;
        for (int i = 0; i < starts.Length; i++)
        {
            int microseconds = (int)Math.Round(beat * chart.TileSeconds[i] / first);
            long tick = i == 0 ? 0 : TickAt(starts[i]);
            double seconds = i == 0 ? 0 : sections[^1].Seconds + (tick - sections[^1].Tick) * SecondsPerTick(i - 1);
            sections.Add((seconds, tick, microseconds));
        }
    }

    public int TicksPerQuarter { get; }

    /// <summary>Where each section starts, and its tempo.</summary>
    public IEnumerable<(long Tick, int Microseconds)> Tempos => sections.Select(section => (section.Tick, section.Microseconds));

    /// <summary>The length of a tile in the first section as the game will work it out, in milliseconds.</summary>
    public double FirstTile => TicksPerTile * SecondsPerTick(0) * 1000;

    public long TickAt(double seconds)
    {
        int section = sections.Count - 1;
        while (section > 0 && sections[section].Seconds > seconds + 0.001)
            section--;

        return sections[section].Tick + (long)Math.Round((seconds - sections[section].Seconds) / SecondsPerTick(section));
    }

    private double SecondsPerTick(int section) => sections[section].Microseconds / 1_000_000.0 / TicksPerQuarter;
}
