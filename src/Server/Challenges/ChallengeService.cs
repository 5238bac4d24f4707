using Microsoft.AspNetCore.Builder;
using Server.Accounts;
using Server.Rankings;
using Stage.Storage;

namespace Server.Challenges;

/// <summary>The boards of the three challenges: the best of the day, the best ever, and everybody's own best.</summary>
internal sealed class ChallengeService
{
    private const int MostRows = 50, HighestMultiplier = 20;

    // Columns of the song list.
    private const int Id = 0, Tag = 23;

    /// <summary>Each challenge is played on the first song that the list tags so.</summary>
    private static readonly Dictionary<string, string> tags = new() { ["beginner"] = "EASY", ["skilled"] = "HARD", ["master"] = "EXPERT" };

    private readonly ServerOptions options;
    private readonly AccountBook accounts;
    private readonly Store store;
    private readonly Lazy<Dictionary<string, string>> songOf = new(FindSongs);

    private ChallengeService(ServerOptions options)
    {
        this.options = options;
        store = new Store(options.Data);
        accounts = new AccountBook(options, store);
        store.Run($"""
            CREATE TABLE IF NOT EXISTS challenges (account TEXT NOT NULL, challenge TEXT NOT NULL, day INTEGER NOT NULL, score INTEGER NOT NULL,
                PRIMARY KEY (account, challenge, day)) STRICT
            """);
    }

    private sealed record Question(List<string>? challengeTypes);

    private sealed record NewScore(int score, string? challengeType);

    private sealed record Row(string fbUsername, string facebook_id, string fbAvatar, string country, int score);

    public static void Map(WebApplication app, ServerOptions options)
    {
        var service = new ChallengeService(options);
        app.MapOwnFunction<NewScore>("AddScore", service.accounts, service.Take);
        app.MapFunction<Question>("GetMyScore", service.accounts, (caller, asked) => Each(asked, name => service.BestOf(caller, name)));
        app.MapFunction<Question>("GetWordBestScore", service.accounts, (_, asked) => Each(asked, name => service.Board(name, null).Take(1).Select(static row => new { row.score })));
        app.MapFunction<Question>("GetChallengeLeader", service.accounts, (_, asked) => service.Leaders(asked));
        app.MapFunction<NewScore>("GetTotalUser", service.accounts, (_, asked) => new { total = service.Board(asked.challengeType ?? "", null).Count });
    }

    private static Dictionary<string, object> Each(Question asked, Func<string, object> answer) =>
        (asked.challengeTypes ?? []).Distinct().Where(tags.ContainsKey).ToDictionary(static name => name, answer);

    /// <summary>The first song of each tag, by challenge.</summary>
    private static Dictionary<string, string> FindSongs()
    {
        var rows = (Resources.Text("tables/songdata250") ?? "").Split('\n').Skip(1).Select(static line => line.Split('\t')).Where(static cells => cells.Length > Tag).ToList();
        return tags.Where(tag => rows.Exists(row => row[Tag] == tag.Value)).ToDictionary(static tag => tag.Key, tag => rows.Find(row => row[Tag] == tag.Value)![Id]);
    }

    private object Take(Account caller, NewScore played)
    {
        if (!songOf.Value.TryGetValue(played.challengeType ?? "", out var song) || !SongLimits.Shipped.TryGetValue(song, out var limits) || !limits.Allows(played.score, HighestMultiplier, 0, 0))
            return new Refusal(CloudFunctions.Refused, "This challenge cannot give that score");
        store.Run($"""
            INSERT INTO challenges VALUES ({caller.Id}, {played.challengeType}, {options.Today}, {played.score}) ON CONFLICT DO UPDATE SET score = MAX(score, excluded.score)
            """);
        return new { result_code = 1 };
    }

    private object BestOf(Account? caller, string challenge) =>
        store.Read($"SELECT MAX(score) FROM challenges WHERE account = {caller?.Id ?? ""} AND challenge = {challenge}", static row => row.IsDBNull(0) ? 0 : row.GetInt32(0))[0];

    private object Leaders(Question asked)
    {
        var boards = Each(asked, name => Board(name, options.Today).Take(MostRows));
        // Days and hours until the board begins anew.
        boards["leftDay"] = $"0-{24 - options.Clock.GetUtcNow().Hour}";
        return boards;
    }

    /// <summary>The best of one day, or of all, people and computer players.</summary>
    private List<Row> Board(string challenge, int? day)
    {
        if (!songOf.Value.TryGetValue(challenge, out var song)) return [];
        var (first, last) = (day ?? 0, day ?? int.MaxValue);
        var people = store.Read($"""
            SELECT name, id, avatar, country, MAX(score) FROM challenges JOIN accounts ON id = account
            WHERE challenge = {challenge} AND day BETWEEN {first} AND {last} GROUP BY id
            """, static row => new Row(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetInt32(4)));
        var others = ComputerPlayers.All.Results.Where(result => result.Song == song).Select((result, i) => (Player: ComputerPlayers.All.ById[result.Player], result.Score, Turn: i))
            // Every third of them has a day off.
            .Where(it => day == null || (it.Turn + day) % 3 != 0)
            .Select(static it => new Row(it.Player.Name, it.Player.Id, it.Player.Avatar, it.Player.Country, it.Score));
        return [.. people.Concat(others).OrderByDescending(static row => row.score)];
    }
}
