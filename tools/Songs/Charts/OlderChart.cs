using System.Text;

namespace Songs.Charts;

/// <summary>
/// The note file without named tracks. The game draws the lanes of most of its keys by lot, but the four highest stand
/// for lanes from right to left. It reads up to the track of the keys; for those who play it by taps, the melody's own keys
/// lie behind that one. The file runs at one tempo; the sections' speeds, told in the header, bring the tiles to where the faster recording has them.
/// </summary>
public static class OlderChart
{
    /// <summary>The game takes this many ticks for one tile, so the file's ticks are chosen to fit.</summary>
    private const int TicksPerTile = 86;

    public static byte[] Write(Chart chart)
    {
        int microseconds = chart.Performance.Tempo.Changes[0].Microseconds;
        int ticksPerQuarter = (int)Math.Round(TicksPerTile * microseconds / 1_000_000.0 / chart.TileSeconds[0] / 4) * 4;
        var file = new NoteFile(ticksPerQuarter);
        NoteFile.Track conductor = file.AddTrack("");
        conductor.Tempo(0, microseconds);
        conductor.Meta(0, 0x01, Encoding.UTF8.GetBytes(
            $$"""{"str_SongClip":"{{SongFacts.Join(SongFacts.Clip(chart))}}","str_SongSpeed":"{{SongFacts.Join(SongFacts.Speeds(chart))}}"}"""));

        NoteFile.Track piano = file.AddTrack("FL Keys"), melody = file.AddTrack("melody");
        long Scale(long tick) => (long)Math.Round((double)tick * ticksPerQuarter / TileChooser.TicksPerQuarter);
        foreach (Tile tile in chart.Tiles)
        {
            long on = Scale(tile.At), off = tile.Held > 0 ? Scale(tile.End) : on + TicksPerTile / 2;
            piano.Note(on, off, 0, KeyOf(tile.Lane), 90);
            melody.Note(on, off, 0, tile.Key, 90);
            if (tile.Doubled)
                piano.Note(on, off, 0, KeyOf((tile.Lane + 2) % 4), 90);
        }

        // The lowest keys are moods.
        for (int i = 1; i < chart.Score.Sections.Count; i++)
        {
            long start = Scale(TileChooser.Ticks(chart.Performance.SectionStarts[i]));
            piano.Note(start - 4, start, 0, Math.Max(0, chart.Score.Sections[i].Mood - 1), 90);
        }

        return file.ToBytes();
    }

    private static int KeyOf(int lane) => 99 - lane;
}
