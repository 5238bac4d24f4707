using Songs.Charts;
using Songs.Checks;
using Songs.Music;
using Songs.Recordings;
using Songs.Scores;
using Stage.Storage;

namespace Game.Tests.Content;

/// <summary>What ships was made from the scores as they stand: charts byte for byte, recordings by the mark of their notes.</summary>
public sealed class SongSourcesTests
{
    private static readonly Lazy<List<Chart>> charts = new(() => [.. Perform("scores").Select(Chart.Make)]);

    [Fact]
    public void AreWhatIsPlayed()
    {
        charts.Value.ShouldNotBeEmpty();
        foreach (var chart in charts.Value)
        {
            ShouldBeRecorded(chart.Performance, "local_song");
            Resources.Bytes("local_song/" + chart.Score.ChartFile).ShouldBe(ChartFile.Write(chart), chart.Score.ChartFile);
        }
    }

    [Fact]
    public void AreWhatIsHeardInTheMenus()
    {
        foreach (var music in Perform("sounds")) ShouldBeRecorded(music, "sounds");
    }

    [Fact]
    public void HaveNoChordThatRubsAgainstTheMelody() => charts.Value.SelectMany(chart => HarmonyCheck.FindClashes(chart.Score)).ShouldBeEmpty();

    /// <summary>Every song is densest near its end, the five hardest make an expert sweat there, and none forgets a lane.</summary>
    [Fact]
    public void GrowHarder()
    {
        foreach (var chart in charts.Value)
        {
            Enumerable.Range(0, 4).Min(lane => chart.Tiles.Count(tile => tile.Lane == lane)).ShouldBeGreaterThan(chart.Tiles.Count / 15, chart.Score.Slug);
            Enumerable.Range(1, chart.Score.Sections.Count - 1).Max(section => ChartReport.Busiest(chart, section))
                .ShouldBeGreaterThanOrEqualTo(ChartReport.Busiest(chart, 0), chart.Score.Slug);
        }

        charts.Value.OrderByDescending(chart => chart.Score.Level).Take(5).ShouldAllBe(chart => ChartReport.Busiest(chart, 2) > 6);
    }

    private static void ShouldBeRecorded(Performance performance, string folder) =>
        Recording.IsOf(performance, Path.Combine(Resources.Folder!, folder, performance.Score.Slug + ".ogg")).ShouldBeTrue($"{performance.Score.Slug}.ogg is older than its score");

    private static ParallelQuery<Performance> Perform(string folder)
    {
        var ensemble = Ensemble.Read(Path.Combine(Resources.Folder!, "scores"));
        return Directory.GetFiles(Path.Combine(Resources.Folder!, folder), "*.txt").Where(file => !Path.GetFileName(file).StartsWith('_'))
            .AsParallel().Select(file => Arranger.Play(ScoreReader.Read(file, ensemble)));
    }
}
