using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Server.Accounts;

namespace Server.Rankings;

/// <summary>Everybody or one country, by stars, crowns, scores or songs.</summary>
internal static class RegionalRankings
{
    private const int MostRows = 100;

    // The key reads "leaderboard:GAME:global or a country:highest:METRIC".
    private const int KeyParts = 5, Scope = 2, Metric = 4;

    public static void Map(WebApplication app, ServerOptions options)
    {
        var store = new Store(options.Data);
        _ = new AccountBook(options, store);
        var rankings = new RankingBook(store, options.Clock);
        app.MapGet("/spin-off/leaderboards", context => Answer(context, rankings));
    }

    private static Task Answer(HttpContext context, RankingBook rankings)
    {
        var key = context.Query("key").Split(':');
        if (key.Length != KeyParts || OrderOf(key[Metric]) is not { } order)
            return context.Reply(new { error = "Bad Request", message = "There is no such ranking", statusCode = StatusCodes.Status400BadRequest }, StatusCodes.Status400BadRequest);

        var all = rankings.OfAll().Where(row => key[Scope] == "global" || string.Equals(row.Player.Country, key[Scope], StringComparison.OrdinalIgnoreCase))
            .OrderByDescending(order).ToList();
        var rows = all.Select((row, i) => new
        {
            firebaseId = row.Player.Id, name = row.Player.Name, avatar = row.Player.Avatar, region = row.Player.Country, rank = i + 1, rankPercentage = (i + 1f) / all.Count,
            customInfo = new { level = row.Player.Level, star = row.Stars, crown = row.Crowns, score = (int)Math.Min(row.Score, int.MaxValue), uniqueSongPlayed = row.Songs },
        });
        if (context.Request.Query.ContainsKey("firebaseId")) return context.Reply(new { body = rows.Where(row => row.firebaseId == context.Query("firebaseId")) });
        var start = int.TryParse(context.Query("offset"), out var offset) ? Math.Max(offset, 0) : 0;
        var count = int.TryParse(context.Query("limit"), out var limit) ? Math.Clamp(limit, 1, MostRows) : MostRows;
        return context.Reply(new { body = rows.Skip(start).Take(count) });
    }

    /// <summary>Each metric names what counts first and what decides between equals.</summary>
    private static Func<Standing, (long, long)>? OrderOf(string metric) => metric switch
    {
        "star_crown" => static row => (row.Stars, row.Crowns),
        "crown_star" => static row => (row.Crowns, row.Stars),
        "score_star" => static row => (row.Score, row.Stars),
        "unique_song_star" => static row => (row.Songs, row.Stars),
        _ => null,
    };
}
