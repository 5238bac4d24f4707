using System.Text.Encodings.Web;
using System.Text.Json;
using Songs.Scores;

namespace Songs.Charts;

/// <summary>Writes what the song lists need to know of each song: assets/tables/songs.json.</summary>
public static class SongTable
{
    private static readonly JsonSerializerOptions Format = new() { WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly string[] Difficulties = ["SuperEasy", "Easy", "Normal", "Advanced", "SuperHard"];

    /// <summary>From the easiest to the hardest, as the lists and the map show them.</summary>
    public static void Write(IEnumerable<Chart> charts, string path)
    {
        var songs = charts.Where(chart => chart.Score.Chart != ChartKind.None).OrderBy(chart => chart.Score.Level).ThenBy(chart => chart.Score.Number).Select(Row);
        File.WriteAllText(path, JsonSerializer.Serialize(new { songs }, Format).ReplaceLineEndings("\n") + "\n");
    }

    private static object Row(Chart chart)
    {
        Score score = chart.Score;
        double tile = new TileClock(chart).FirstTile;
        return new
        {
            id = score.Number,
            title = score.Title,
            composer = score.Composer,
            genre = score.Genre,
            chart = score.ChartFile,
            audio = score.Slug + ".ogg",
            kind = score.Chart.ToString(),
            seconds = Math.Round(chart.Performance.Tempo.SecondsAt(chart.Performance.Length), 1),
            bpm = (int)Math.Round(score.Tempo),
            level = score.Level,
            difficulty = Difficulties[(score.Level - 1) / 2],
            sections = chart.SectionSeconds.Zip(score.Sections, (start, section) => new { start = Math.Round(start, 3), speed = section.Speed, mood = section.Mood }),
            str_SongClip = SongFacts.Join(SongFacts.Clip(chart)),
            str_SongSpeed = SongFacts.Join(SongFacts.Speeds(chart)),
            noteTimeUnit = score.Chart is ChartKind.Musical or ChartKind.Enciphered ? Math.Round(tile, 3) : 0,
            beginDistanceBySecond = score.Chart is ChartKind.Musical or ChartKind.Enciphered ? Math.Round(SongFacts.ScrollSpeed(chart.TileSeconds.Min())) : 1500,
            tiles = chart.Tiles.Count,
            firstTile = Math.Round(chart.SecondsAt(chart.Tiles[0].At), 3),
            stars = Stars(chart),
        };
    }

    /// <summary>The tile at which each star is won: the last of its section.</summary>
    private static IEnumerable<int> Stars(Chart chart) =>
        Enumerable.Range(0, chart.Score.Sections.Count).Select(section => chart.Tiles.ToList().FindLastIndex(tile => tile.Section == section));
}
