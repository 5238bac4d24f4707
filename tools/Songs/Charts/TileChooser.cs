using Songs.Music;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>
/// Chooses the melody notes that become tiles. Too many notes for the section's pace are thinned out,
/// and of all ways to do so the one that keeps the strongest notes wins.
/// </summary>
public static class TileChooser
{
    public const int TicksPerQuarter = 480;

    /// <summary>Nothing is tapped before this, so that the player has seen the first tile fall.</summary>
    private const double FirstTile = 1.5;

    public static List<Tile> Choose(Performance performance)
    {
        List<Tile> notes = Candidates(performance);
        double[] best = new double[notes.Count];
        int[] before = new int[notes.Count];
        int top = -1;
        for (int i = 0; i < notes.Count; i++)
        {
            double quarter = (double)notes[i].At / TicksPerQuarter;
            long pace = Math.Max(Ticks(Pace(performance, notes[i])), Ticks(Quickest(performance.Score) / performance.Tempo.SecondsPerQuarter(quarter)) - 4);
            before[i] = -1;
            for (int j = i - 1; j >= 0; j--)
            {
                if (notes[i].At - notes[j].At >= pace && (before[i] < 0 || best[j] > best[before[i]]))
                    before[i] = j;
            }

            best[i] = notes[i].Weight + (before[i] < 0 ? 0 : best[before[i]]);
            if (top < 0 || best[i] > best[top])
                top = i;
        }

        var chosen = new List<Tile>();
        for (int i = top; i >= 0; i = before[i])
            chosen.Insert(0, notes[i]);

        return chosen;
    }

    /// <summary>No song asks for quicker taps than its level allows, in seconds.</summary>
    private static double Quickest(Score score) => Math.Max(0.1215, 0.24 - 0.0125 * score.Level);

    private static double Pace(Performance performance, Tile note) =>
        performance.Passages.FindLast(passage => Ticks(passage.At) <= note.At).Passage.Pace ?? performance.Score.Sections[note.Section].Pace;

    public static long Ticks(double quarters) => (long)Math.Round(quarters * TicksPerQuarter);

    private static List<Tile> Candidates(Performance performance)
    {
        Score score = performance.Score;
        var notes = new List<Tile>();
        foreach (Tone tone in performance.Melody)
        {
            if (notes.Count > 0 && Ticks(tone.At) - notes[^1].At < 10)
            {
                notes[^1].Struck += tone.Under ? 0 : 1;
                continue;
            }

            if (performance.Tempo.SecondsAt(tone.At) < FirstTile)
                continue;

            double inBar = (tone.At + 1e-6) % score.Bar;
            double weight = inBar < 1e-3 ? 4 : inBar % score.Beat < 1e-3 ? 3 : inBar % (score.Beat / 2) < 1e-3 ? 2 : 1;
            weight += Math.Min(1.5, tone.Length / score.Beat) + (tone.Accent ? 2 : 0) + (tone.Under ? 0 : 1);
            notes.Add(new Tile
            {
                At = Ticks(tone.At),
                Key = tone.Key,
                Sounding = Ticks(tone.Length),
                Section = performance.SectionStarts.FindLastIndex(start => start <= tone.At + 1e-6),
                Weight = weight,
                Accent = tone.Accent,
                StartsBar = inBar < 1e-3,
            });
        }

        return notes;
    }
}
