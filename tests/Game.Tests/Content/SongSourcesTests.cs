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
    [Theory]
    [InlineData("scores", "local_song")]
    [InlineData("sounds", "sounds")]
    public void AreWhatIsPlayed(string sources, string made)
    {
        var ensemble = Ensemble.Read(Path.Combine(Resources.Folder!, "scores"));
        var files = Directory.GetFiles(Path.Combine(Resources.Folder!, sources), "*.txt").Where(file => !Path.GetFileName(file).StartsWith('_')).ToList();
        files.ShouldNotBeEmpty();
        foreach (var file in files)
        {
            var score = ScoreReader.Read(file, ensemble);
            var performance = Arranger.Play(score);
            Recording.IsOf(performance, Path.Combine(Resources.Folder!, made, score.Slug + ".ogg")).ShouldBeTrue($"{score.Slug}.ogg is older than its score");
            if (score.Chart == ChartKind.None) continue;

            HarmonyCheck.FindClashes(score).ShouldBeEmpty();
            Resources.Bytes($"{made}/{score.ChartFile}").ShouldBe(ChartFile.Write(Chart.Make(performance)), score.ChartFile);
        }
    }

    /// <summary>Every song is densest near its end, the five hardest make an expert sweat there, and none forgets a lane.</summary>
    [Fact]
    public void GrowHarder()
    {
        var ensemble = Ensemble.Read(Path.Combine(Resources.Folder!, "scores"));
        var charts = Directory.GetFiles(Path.Combine(Resources.Folder!, "scores"), "*.txt").Where(file => !Path.GetFileName(file).StartsWith('_'))
            .Select(file => Chart.Make(Arranger.Play(ScoreReader.Read(file, ensemble)))).OrderByDescending(chart => chart.Score.Level).ToList();

        foreach (var chart in charts)
        {
            Enumerable.Range(0, 4).Min(lane => chart.Tiles.Count(tile => tile.Lane == lane)).ShouldBeGreaterThan(chart.Tiles.Count / 15, chart.Score.Slug);
            Enumerable.Range(1, chart.Score.Sections.Count - 1).Max(section => ChartReport.Busiest(chart, section))
                .ShouldBeGreaterThanOrEqualTo(ChartReport.Busiest(chart, 0), chart.Score.Slug);
        }

        charts.Take(5).ShouldAllBe(chart => ChartReport.Busiest(chart, 2) > 6);
    }
}
