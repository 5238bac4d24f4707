using System.Globalization;
using System.Text;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>
/// The note file with named tracks: "main" holds the tiles as keys 96 to 99 for the four lanes, "support" the held
/// second voice as keys 84 to 87, "motif_main" the moments whose lanes are fixed, "relation" the moods. Loudness is
/// a sign too: from 100 on a tile is doubled, 127 on notes struck in a row makes them one big tile.
/// </summary>
public static class MusicalChart
{
    private const int FirstLane = 96;
    private const int FirstHeldLane = 84;
    private const int Plain = 84;
    private const int Doubled = 110;
    private const int Big = 127;
    private static readonly int[] MoodSigns = [20, 45, 70, 90, 110];

    public static byte[] Write(Chart chart)
    {
        var file = new NoteFile(TileChooser.TicksPerQuarter);
        NoteFile.Track conductor = file.AddTrack("");
        conductor.Meta(0, 0x01, Encoding.UTF8.GetBytes(Header(chart)));
        foreach ((double quarter, int microseconds, _) in chart.Performance.Tempo.Changes)
            conductor.Tempo(TileChooser.Ticks(quarter), microseconds);

        NoteFile.Track main = file.AddTrack("main"), support = file.AddTrack("support"), motif = file.AddTrack("motif_main"), relation = file.AddTrack("relation");
        foreach (Tile tile in chart.Tiles)
        {
            WriteTile(main, tile, chart.TileLength);
            motif.Note(tile.At, tile.At + 30, 0, 60, 80);
            if (tile.Voice is { } voice)
                support.Note(voice.At, voice.Until, 0, FirstHeldLane + voice.Lane, Plain);
        }

        long first = chart.Tiles[0].At;
        for (int i = 0; i < chart.Score.Sections.Count; i++)
        {
            long start = Math.Max(TileChooser.Ticks(chart.Performance.SectionStarts[i]), first + 10);
            relation.Note(start, start + 60, 0, 0, MoodSigns[chart.Score.Sections[i].Mood]);
        }

        return file.ToBytes();
    }

    private static string Header(Chart chart)
    {
        double tile = chart.TileLength * (chart.Performance.Tempo.Changes[0].Microseconds / 1000.0) / TileChooser.TicksPerQuarter;
        return string.Create(CultureInfo.InvariantCulture,
            $$"""{"noteTimeUnit":{{tile:0.###}},"str_SongClip":"{{SongFacts.Join(SongFacts.Clip(chart))}}","str_SongSpeed":"{{SongFacts.Join(SongFacts.Speeds(chart))}}","beginDistanceBySecond":{{SongFacts.ScrollSpeed(tile / 1000):0}}}""");
    }

    private static void WriteTile(NoteFile.Track main, Tile tile, long tileLength)
    {
        int key = FirstLane + tile.Lane;
        int loud = tile.Doubled ? Doubled : Plain;
        switch (tile.Shape)
        {
            case TileShape.Short:
                main.Note(tile.At, tile.At + tileLength / 2, 0, key, loud);
                break;
            case TileShape.Long:
                main.Note(tile.At, tile.End, 0, key, loud);
                break;
            case TileShape.Slide:
                WriteSlide(main, tile, tileLength);
                break;
            case TileShape.Big:
                WriteBig(main, tile, tileLength);
                break;
        }
    }

    /// <summary>A slide is a long note that the next lanes' notes overlap; each corner lies where the one after it starts.</summary>
    private static void WriteSlide(NoteFile.Track main, Tile tile, long tileLength)
    {
        long touch = 12;
        long headEnd = tile.At + tileLength + touch;
        main.Note(tile.At, headEnd, 0, FirstLane + tile.Lane, Plain);
        long start = headEnd - touch;
        for (int i = 0; i < tile.Path.Count; i++)
        {
            bool last = i == tile.Path.Count - 1;
            main.Note(start, tile.Path[i].Until + (last ? 0 : touch), 0, FirstLane + tile.Path[i].Lane, Plain);
            start = tile.Path[i].Until;
        }
    }

    /// <summary>Notes struck in a row, each shorter than a tile; the first carries the tile, the others are its taps.</summary>
    private static void WriteBig(NoteFile.Track main, Tile tile, long tileLength)
    {
        long strikes = Math.Max(3, (long)Math.Ceiling(tile.Held / (tileLength * 0.78)));
        for (long i = 0; i < strikes; i++)
            main.Note(tile.At + tile.Held * i / strikes, tile.At + tile.Held * (i + 1) / strikes, 0, FirstLane + tile.Lane, Big);
    }
}
