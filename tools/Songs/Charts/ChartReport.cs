using Songs.Scores;

namespace Songs.Charts;

/// <summary>Says in two lines how a chart plays: its length and shapes, and how dense and how true to the melody it is.</summary>
public static class ChartReport
{
    public static string Describe(Chart chart)
    {
        Score score = chart.Score;
        double[] times = [.. chart.Tiles.Select(tile => chart.SecondsAt(tile.At))];
        string shapes = string.Join(", ", chart.Tiles.GroupBy(tile => tile.Shape).OrderBy(group => group.Key).Select(group => $"{group.Count()} {group.Key}"));
        string sections = string.Join("  ", Enumerable.Range(0, score.Sections.Count).Select(section =>
            $"{chart.Tiles.Count(tile => tile.Section == section) / SectionLength(chart, section):0.0} a second, at most {Busiest(chart, section):0.0}, tile {chart.TileSeconds[section]:0.00};"));

        return $"{score.Number,3} {score.Slug,-22} level {score.Level,2} {chart.Performance.Tempo.SecondsAt(chart.Performance.Length),4:0} s: {shapes}, {chart.Tiles.Count(tile => tile.Doubled)} doubled, " +
            $"{chart.Tiles.Count(tile => tile.Voice != null)} voices; {times[0]:0.0} to {times[^1]:0.0} s, lanes follow {Followed(chart):0%}, {string.Join('/', Enumerable.Range(0, 4).Select(lane => chart.Tiles.Count(tile => tile.Lane == lane)))}, at most {LongestMarch(chart)} taps in step\n      {sections}";
    }

    /// <summary>The most taps a second over any two seconds of a section.</summary>
    public static double Busiest(Chart chart, int section)
    {
        const double Window = 2;
        (double At, int Taps)[] tiles = [.. chart.Tiles.Where(tile => tile.Section == section).Select(tile => (chart.SecondsAt(tile.At), tile.Doubled ? 2 : 1))];
        return tiles.Max(first => tiles.Where(tile => tile.At >= first.At && tile.At < first.At + Window).Sum(tile => tile.Taps)) / Window;
    }

    private static double SectionLength(Chart chart, int section)
    {
        double[] starts = [.. chart.SectionSeconds, chart.SecondsAt(chart.Tiles[^1].At)];
        return starts[section + 1] - starts[section];
    }

    /// <summary>The share of the melody's steps up and down that the lanes take the same way.</summary>
    private static double Followed(Chart chart)
    {
        var steps = chart.Tiles.Zip(chart.Tiles.Skip(1)).Where(pair => pair.First.Key != pair.Second.Key).ToList();
        return steps.Count(pair => Math.Sign(pair.Second.Key - pair.First.Key) == Math.Sign(pair.Second.Lane - pair.First.Lane)) / (double)Math.Max(1, steps.Count);
    }

    /// <summary>The longest run of tiles that follow one another at one pace.</summary>
    public static int LongestMarch(Chart chart)
    {
        int run = 0, longest = 0;
        for (int i = 2; i < chart.Tiles.Count; i++)
        {
            bool isEven = Math.Abs(chart.Tiles[i].At - 2 * chart.Tiles[i - 1].At + chart.Tiles[i - 2].At) < 10 && chart.Tiles[i].Shape == TileShape.Short;
            run = isEven ? run + 1 : 0;
            longest = Math.Max(longest, run);
        }

        return longest;
    }
}
