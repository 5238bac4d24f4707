using Songs.Music;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>The tiles of a song, ready to be written in any of the forms that the game reads.</summary>
public sealed class Chart
{
    public required Performance Performance { get; init; }
    public required IReadOnlyList<Tile> Tiles { get; init; }

    /// <summary>The length of a short tile in ticks.</summary>
    public required long TileLength { get; init; }

    /// <summary>A tile may reach this far past the start of the next, which lies on another lane.</summary>
    private const double Overhang = 1.3;

    public Score Score => Performance.Score;

    public static Chart Make(Performance performance)
    {
        List<Tile> tiles = TileChooser.Choose(performance);
        double secondsPerTick = performance.Tempo.Changes[0].Microseconds / 1_000_000.0 / TileChooser.TicksPerQuarter;
        long closest = tiles.Zip(tiles.Skip(1), (a, b) => b.At - a.At).Min();
        long tileLength = (long)Math.Min(Math.Round(performance.Score.Tile / secondsPerTick), closest * Overhang);

        new TileShaper(performance, tiles, tileLength).Shape();
        new LaneWalker(performance, tiles).Walk();
        return new Chart { Performance = performance, Tiles = tiles, TileLength = tileLength };
    }

    public double SecondsAt(long tick) => Performance.Tempo.SecondsAt((double)tick / TileChooser.TicksPerQuarter);

    /// <summary>The start of each section in seconds of the recording.</summary>
    public double[] SectionSeconds => [.. Performance.SectionStarts.Select(Performance.Tempo.SecondsAt)];
}
