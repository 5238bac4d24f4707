using System.Globalization;
using System.Text;

namespace Songs.Charts;

/// <summary>
/// The note file with named tracks: "main" holds the tiles as keys 96 to 99 for the four lanes, "support" the held
/// second voice as keys 84 to 87, "motif_main" the moments whose lanes are fixed, "relation" the moods. Loudness is
/// a sign too: from 100 on a tile is doubled, 127 on notes struck in a row makes them one big tile.
/// </summary>
public sealed class MusicalChart(Chart chart)
{
    private const int FirstLane = 96;
    private const int FirstHeldLane = 84;
    private const int Plain = 84;
    private const int Doubled = 110;
    private const int Big = 127;

    /// <summary>Notes shorter than this share of a tile are strikes of one big tile.</summary>
    private const double Strike = 0.78;

    private static readonly int[] MoodSigns = [20, 45, 70, 90, 110];

    private readonly TileClock clock = new(chart);

    public static byte[] Write(Chart chart) => new MusicalChart(chart).Write();

    private byte[] Write()
    {
        var file = new NoteFile(clock.TicksPerQuarter);
        NoteFile.Track conductor = file.AddTrack("");
        conductor.Meta(0, 0x01, Encoding.UTF8.GetBytes(Header()));
        foreach ((long tick, int microseconds) in clock.Tempos)
            conductor.Tempo(tick, microseconds);

        NoteFile.Track main = file.AddTrack("main"), support = file.AddTrack("support"), motif = file.AddTrack("motif_main"), relation = file.AddTrack("relation");
        foreach (Tile tile in chart.Tiles)
        {
            WriteTile(main, tile);
            motif.Note(At(tile.At), At(tile.At) + 30, 0, 60, 80);
            if (tile.Voice is { } voice)
                support.Note(At(voice.At), At(voice.Until), 0, FirstHeldLane + voice.Lane, Plain);
        }

        long first = At(chart.Tiles[0].At), section = 0;
        foreach ((long tick, _) in clock.Tempos)
        {
            long start = Math.Max(tick, first + 10);
            relation.Note(start, start + 60, 0, 0, MoodSigns[chart.Score.Sections[(int)section++].Mood]);
        }

        return file.ToBytes();
    }

    private long At(long tick) => clock.TickAt(chart.SecondsAt(tick));

    private string Header() => string.Create(CultureInfo.InvariantCulture,
        $$"""{"noteTimeUnit":{{clock.FirstTile:0.###}},"str_SongClip":"{{SongFacts.Join(SongFacts.Clip(chart))}}","str_SongSpeed":"{{SongFacts.Join(SongFacts.Speeds(chart))}}","beginDistanceBySecond":{{SongFacts.ScrollSpeed(chart.TileSeconds.Min()):0}}}""");

    private void WriteTile(NoteFile.Track main, Tile tile)
    {
        int key = FirstLane + tile.Lane;
        int loud = tile.Doubled ? Doubled : Plain;
        switch (tile.Shape)
        {
            case TileShape.Short:
                main.Note(At(tile.At), At(tile.At) + TileClock.TicksPerTile / 2, 0, key, loud);
                break;
            case TileShape.Long:
                main.Note(At(tile.At), At(tile.End), 0, key, loud);
                break;
            case TileShape.Slide:
                WriteSlide(main, tile);
                break;
            case TileShape.Big:
                WriteBig(main, tile);
                break;
        }
    }

    /// <summary>A slide is a long note that the next lanes' notes overlap; each corner lies where the one after it starts.</summary>
    private void WriteSlide(NoteFile.Track main, Tile tile)
    {
        long touch = 12;
        long headEnd = At(tile.At) + TileClock.TicksPerTile + touch;
        main.Note(At(tile.At), headEnd, 0, FirstLane + tile.Lane, Plain);
        long start = headEnd - touch;
        for (int i = 0; i < tile.Path.Count; i++)
        {
            bool last = i == tile.Path.Count - 1;
            long until = At(tile.Path[i].Until);
            main.Note(start, until + (last ? 0 : touch), 0, FirstLane + tile.Path[i].Lane, Plain);
            start = until;
        }
    }

    /// <summary>Notes struck in a row, each shorter than a tile; the first carries the tile, the others are its taps.</summary>
    private void WriteBig(NoteFile.Track main, Tile tile)
    {
        long start = At(tile.At), held = At(tile.End) - start;
        long strikes = Math.Max(3, (long)Math.Ceiling(held / (TileClock.TicksPerTile * Strike)));
        for (long i = 0; i < strikes; i++)
            main.Note(start + held * i / strikes, start + held * (i + 1) / strikes, 0, FirstLane + tile.Lane, Big);
    }
}
