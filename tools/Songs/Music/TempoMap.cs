using Songs.Scores;

namespace Songs.Music;

/// <summary>
/// When each quarter note of a song sounds. Chart and recording both ask this one map, in whole
/// microseconds a quarter as a note file stores them, so they cannot drift apart.
/// </summary>
public sealed class TempoMap(Swing swing)
{
    private readonly List<(double Quarter, int Microseconds, double Seconds)> changes = [];

    public IReadOnlyList<(double Quarter, int Microseconds, double Seconds)> Changes => changes;

    public void Change(double quarter, double beatsPerMinute)
    {
        int microseconds = (int)Math.Round(60_000_000 / beatsPerMinute);
        if (changes.Count > 0 && changes[^1].Microseconds == microseconds)
            return;

        changes.Add((quarter, microseconds, changes.Count == 0 ? 0 : SecondsAt(quarter)));
    }

    /// <summary>When a written moment sounds, with the song's swing.</summary>
    public double SecondsAt(double quarter)
    {
        quarter = swing.Place(quarter);
        (double start, int microseconds, double seconds) = changes[0];
        foreach (var change in changes)
        {
            if (change.Quarter <= quarter)
                (start, microseconds, seconds) = change;
        }

        return seconds + (quarter - start) * microseconds / 1_000_000;
    }

    public double SecondsPerQuarter(double quarter) => changes.Last(change => change.Quarter <= quarter || change == changes[0]).Microseconds / 1_000_000.0;
}
