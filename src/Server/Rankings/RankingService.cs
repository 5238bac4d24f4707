using Microsoft.AspNetCore.Builder;
using Server.Accounts;

namespace Server.Rankings;

/// <summary>The rankings of each song, of the world and among friends. Results count only for the account whose ticket came with them.</summary>
internal sealed class RankingService
{
    private const int MostRows = 100, MostFriends = 500, LongestPiece = 4096, HighestLevel = 999;

    private readonly AccountBook accounts;
    private readonly RankingBook rankings;
    private readonly SongChart chart;
    private readonly Store store;

    private RankingService(ServerOptions options)
    {
        store = new Store(options.Data);
        accounts = new AccountBook(options, store);
        rankings = new RankingBook(store, options.Clock);
        chart = new SongChart(rankings, options.Clock);
        store.Run($"CREATE TABLE IF NOT EXISTS friends (account TEXT NOT NULL, friend TEXT NOT NULL, PRIMARY KEY (account, friend)) STRICT");
    }

    private sealed record NewBest(int song_id, int multiplier, string? profile, int star, int crown);

    private sealed record Row(int score, int level);

    private sealed record SongQuestion(int song_id, int multiplier, bool byCurMult);

    private sealed record WorldQuestion(int skip_index, int limit);

    private sealed record FriendsQuestion(List<string>? friends_id);

    private sealed record Friend(string? name);

    public static void Map(WebApplication app, ServerOptions options)
    {
        var service = new RankingService(options);
        app.MapOwnFunction<NewBest>("SongScoreUpdate", service.accounts, service.Take);
        app.MapFunction<SongQuestion>("GetSongLeadMult", service.accounts, (caller, asked) => service.Song(caller, asked, asked.byCurMult ? asked.multiplier : null));
        app.MapFunction<SongQuestion>("GetEachSongTop100", service.accounts, (caller, asked) => service.Song(caller, asked, null));
        app.MapFunction<object>("GetSongChartRanking", service.accounts, (_, _) => service.chart.Now());
        app.MapFunction<WorldQuestion>("GetGlobalRanking", service.accounts, service.World);
        app.MapFunction<FriendsQuestion>("QueryLevelRankFriendsInParse", service.accounts, (_, asked) => service.Results(asked));
        app.MapOwnFunction<object>("MyFriends", service.accounts, (caller, _) => service.FriendsOf(caller));
        app.MapOwnFunction<Friend>("AddFriend", service.accounts, service.Add);
    }

    private object Take(Account caller, NewBest best)
    {
        if (best.profile is not { Length: <= LongestPiece } text || Replies.ReadText<Row>(text) is not { } row) return new Refusal(CloudFunctions.NotUnderstood, "The result cannot be read");
        if (!rankings.Take(new Result(caller.Id, best.song_id.ToString(), row.score, best.multiplier, best.star, best.crown)))
            return new Refusal(CloudFunctions.Refused, "This song cannot give that score");
        accounts.Reach(caller.Id, Math.Clamp(row.level, 1, HighestLevel));
        return new { result_code = 1 };
    }

    private object Song(Account? caller, SongQuestion asked, int? multiplier)
    {
        var all = rankings.OfSong(asked.song_id.ToString(), multiplier);
        return new
        {
            result_code = 1,
            index_me = PlaceOf(all.FindIndex(row => row.Player.Id == caller?.Id)),
            data = all.Take(MostRows).Select(static (row, i) => new
            {
                facebook_id = row.Player.Id, facebook_name = row.Player.Name, avatar = row.Player.Avatar, country = row.Player.Country, level = row.Player.Level,
                score = row.Best.Score, multiplier = row.Best.Multiplier, rank = i + 1,
            }),
        };
    }

    private object World(Account? caller, WorldQuestion asked)
    {
        var all = rankings.OfAll();
        return new
        {
            result_code = 1,
            index_me = PlaceOf(all.FindIndex(row => row.Player.Id == caller?.Id)),
            server_time = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(),
            data = all.Skip(Math.Max(asked.skip_index, 0)).Take(Math.Clamp(asked.limit, 1, MostRows)).Select(static row => new
            {
                user_id = row.Player.Id, user_name = row.Player.Name, avatar = row.Player.Avatar, country = row.Player.Country, level = row.Player.Level,
                total_crown = row.Crowns, total_star = row.Stars, total_ranking = row.Crowns * 10000 + 100,
            }),
        };
    }

    private object Results(FriendsQuestion asked) => new
    {
        result_code = 1,
        server_time = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds(),
        data = (asked.friends_id ?? []).Distinct().Take(MostFriends).Select(accounts.Find).OfType<Account>().ToDictionary(static friend => friend.Id, friend =>
        {
            var results = rankings.OfPlayer(friend.Id);
            return new
            {
                id = friend.Id, name = friend.Name, avatar = friend.Avatar, country = friend.Country, level = friend.Level,
                totalStar = results.Sum(static best => best.Star), totalCrown = results.Sum(static best => best.Crown),
                multiplier = results.Select(static best => best.Multiplier).DefaultIfEmpty(1).Max(),
                new_rank = results.ToDictionary(static best => best.Song, static best => new { star = best.Star, crown = best.Crown, score = best.Score / best.Multiplier, scoreMult = best.Score }),
            };
        }),
    };

    private object FriendsOf(Account caller) => new
    {
        data = store.Read($"SELECT id, name FROM friends JOIN accounts ON id = friend WHERE account = {caller.Id} ORDER BY name",
            static row => new { id = row.GetString(0), name = row.GetString(1) }),
    };

    /// <summary>Friends see each other.</summary>
    private object Add(Account caller, Friend friend)
    {
        var found = store.Read($"SELECT id FROM accounts WHERE name = {friend.name ?? ""}", static row => row.GetString(0));
        if (found is not [var id] || id == caller.Id) return new Refusal(CloudFunctions.Refused, "Nobody here has that name");
        store.Run($"INSERT OR IGNORE INTO friends VALUES ({caller.Id}, {id})", $"INSERT OR IGNORE INTO friends VALUES ({id}, {caller.Id})");
        return FriendsOf(caller);
    }

    private static int PlaceOf(int index) => index < 0 ? -1 : index + 1;
}
