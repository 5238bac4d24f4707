using Game.Charts;
using Game.Charts.Onset;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>
/// The tiles as a list of onsets, from which the game chooses lengths and scroll speed by itself. It steps one lane up or down
/// with the pitch, round the edges too, so the pitches written here are the way that leads to the chosen lanes.
/// </summary>
public static class OnsetChart
{
    /// <summary>Every onset lasts at least this long, or the game takes it for noise.</summary>
    private const double Shortest = 0.16;

    private const int MiddleOctave = 60;

    public static byte[] Write(Chart chart)
    {
        Score score = chart.Score;
        var melody = new List<Game.Charts.Onset.NoteData>();
        int pitch = MiddleOctave + chart.Tiles[0].Lane;
        for (int i = 0; i < chart.Tiles.Count; i++)
        {
            Tile tile = chart.Tiles[i];
            double at = chart.SecondsAt(tile.At);
            double room = i + 1 < chart.Tiles.Count ? chart.SecondsAt(chart.Tiles[i + 1].At) - at : 1;
            double length = tile.Held > 0 ? chart.SecondsAt(tile.End) - at : room * 0.8;
            if (i > 0)
                pitch += (tile.Lane - chart.Tiles[i - 1].Lane + 4) % 4 == 1 ? 1 : -1;

            bool loudest = i > 0 && tile.Section > 0 && chart.Tiles[i - 1].Section == tile.Section - 1;
            melody.Add(new Game.Charts.Onset.NoteData((float)at, (float)Math.Max(Shortest, length), loudest ? 250 : (int)(90 + tile.Weight * 8), 200) { Midi = pitch });
        }

        double seconds = chart.Performance.Tempo.SecondsAt(chart.Performance.Length);
        double[] sections = [.. chart.SectionSeconds, seconds];
        return new OnsetFileWriter
        {
            Bpm = (int)Math.Round(score.Tempo),
            Duration = (float)seconds,
            Genre = "Classical=0.9,Instrumental=0.1",
            Melody = melody,
            Beats = [.. Enumerable.Range(0, (int)(chart.Performance.Length / score.Beat)).Select(beat => new BeatData(
                (float)chart.Performance.Tempo.SecondsAt(beat * score.Beat), 0.1f, 100, 200, (int)(beat % (score.Bar / score.Beat)) + 1))],
            Segments = [.. score.Sections.Select((section, i) => new NovelSegmentData(
                (float)sections[i], (float)(sections[i + 1] - sections[i]), i, 100, 100, 0, section.Mood, 0.5f))],
        }.Write(GlobalKey.GetOnsetKey());
    }
}
