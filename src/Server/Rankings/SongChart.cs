using System.Globalization;

namespace Server.Rankings;

/// <summary>The songs of the week: what everybody's best results on each are worth, and what the computer players played lately.</summary>
internal sealed class SongChart(RankingBook rankings, TimeProvider clock)
{
    private const int Places = 20;

    /// <summary>Changes on Mondays.</summary>
    public object Now()
    {
        var today = clock.GetUtcNow().Date;
        var week = today.AddDays(-((int)today.DayOfWeek + 6) % 7);
        var people = rankings.PointsOfSongs();
        var (before, now) = (Order(people, week.AddDays(-7)).Select(static song => song.Id).ToList(), Order(people, week));
        return new
        {
            result_code = 1, extra = "", last_time = Name(week),
            // A song that was not in the chart has the place behind its last.
            data = now.Take(Places).Select((song, i) => new { id = song.Id, point = song.Points, rank = i + 1, previous = before.IndexOf(song.Id) is >= 0 and < Places and var place ? place + 1 : Places + 1 }),
        };
    }

    private static List<(int Id, long Points)> Order(IReadOnlyDictionary<string, long> people, DateTime week)
    {
        var points = people.ToDictionary();
        foreach (var result in ComputerPlayers.All.Results)
        {
            // Each of them plays some of their songs in a week.
            if (ComputerPlayers.Chance(result.Player + Name(week), result.Song) < 0.3f) points[result.Song] = points.GetValueOrDefault(result.Song) + result.Score;
        }
        return [.. points.Where(static song => int.TryParse(song.Key, out var id) && id > 0).Select(static song => (int.Parse(song.Key), song.Value)).OrderByDescending(static song => song.Value)];
    }

    private static string Name(DateTime week) => week.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
}
