using Songs.Music;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>The tiles of a song, ready to be written in any of the forms that the game reads.</summary>
public sealed class Chart
{
    public required Performance Performance { get; init; }
    public required IReadOnlyList<Tile> Tiles { get; init; }

    /// <summary>How many seconds a short tile lasts in each section; shorter ones scroll faster.</summary>
    public required IReadOnlyList<double> TileSeconds { get; init; }

    /// <summary>A tile may reach this far past the start of the next, which lies on another lane; what lies closer is left out by the game.</summary>
    private const double Overhang = 1.5;

    public Score Score => Performance.Score;

    public static Chart Make(Performance performance)
    {
        List<Tile> tiles = TileChooser.Choose(performance);
        double[] lengths = [.. Enumerable.Range(0, performance.Score.Sections.Count).Select(section => TileLength(performance, tiles, section))];
        new TileShaper(performance, tiles, lengths).Shape();
        new LaneWalker(performance, tiles).Walk();
        return new Chart { Performance = performance, Tiles = tiles, TileSeconds = lengths };
    }

    public double SecondsAt(long tick) => Performance.Tempo.SecondsAt((double)tick / TileChooser.TicksPerQuarter);

    /// <summary>The start of each section in seconds of the recording.</summary>
    public double[] SectionSeconds => [.. Performance.SectionStarts.Select(Performance.Tempo.SecondsAt)];

    private static double TileLength(Performance performance, List<Tile> tiles, int section)
    {
        Score score = performance.Score;
        if (score.Chart == ChartKind.Older && section > 0)
            return score.Sections[0].Shapes.Tile * score.Sections[0].Speed / score.Sections[section].Speed;

        double[] times = [.. tiles.Where(tile => tile.Section == section).Select(tile => performance.Tempo.SecondsAt((double)tile.At / TileChooser.TicksPerQuarter))];
        double closest = times.Zip(times.Skip(1), (a, b) => b - a).DefaultIfEmpty(1).Min();
        return Math.Min(score.Sections[section].Shapes.Tile, closest * Overhang);
    }
}
