using NAudio.Midi;

namespace Game.Charts;

/// <summary>Turns the ticks of a note file into seconds, through every tempo change before them.</summary>
public sealed class TempoMap
{
    /// <summary>What a note file without any tempo plays at: 120 beats a minute.</summary>
    private const int DefaultMicrosecondsPerQuarter = 500_000;
    private const double MicrosecondsPerSecond = 1_000_000;

    private readonly long[] ticks;
    private readonly double[] secondsPerTick;
    private readonly double[] seconds;

    public TempoMap(IEnumerable<TempoEvent> tempos, int ticksPerQuarter)
    {
        // Several tracks may carry tempos, so file order is not always time order. Of several on one tick, the last holds.
        var changes = tempos.GroupBy(tempo => tempo.AbsoluteTime).OrderBy(tick => tick.Key).Select(tick => tick.Last()).ToList();
        if (changes.Count == 0) changes.Add(new TempoEvent(DefaultMicrosecondsPerQuarter, 0));

        ticks = new long[changes.Count];
        secondsPerTick = new double[changes.Count];
        seconds = new double[changes.Count];
        for (var i = 0; i < changes.Count; i++)
        {
            if (changes[i].MicrosecondsPerQuarterNote <= 0)
                throw new InvalidDataException($"The tempo at tick {changes[i].AbsoluteTime} is zero");
            ticks[i] = changes[i].AbsoluteTime;
            secondsPerTick[i] = changes[i].MicrosecondsPerQuarterNote / MicrosecondsPerSecond / ticksPerQuarter;
            // Charts were made so that time starts with the first tempo: ticks before it take none.
            seconds[i] = i == 0 ? 0 : seconds[i - 1] + (ticks[i] - ticks[i - 1]) * secondsPerTick[i - 1];
        }
    }

    public int Count => ticks.Length;

    public double SecondsAt(long tick) => SecondsAt(tick, out _);

    public double SecondsAt(long tick, out double secondsPerTick)
    {
        var at = Array.BinarySearch(ticks, tick);
        if (at < 0) at = ~at - 1;

        secondsPerTick = this.secondsPerTick[Math.Max(at, 0)];
        return at < 0 ? 0 : seconds[at] + (tick - ticks[at]) * secondsPerTick;
    }

    /// <summary>The tick, the time and the seconds per tick of the n-th tempo.</summary>
    public (long tick, double seconds, double secondsPerTick) this[int index] => (ticks[index], seconds[index], secondsPerTick[index]);
}
