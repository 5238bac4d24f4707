using Server.Accounts;

namespace Server.Rankings;

/// <summary>Keeps everybody's best results, people's and those of the computer players, and tells who is ahead.</summary>
internal sealed class RankingBook
{
    private readonly Store store;
    private readonly TimeProvider clock;

    public RankingBook(Store store, TimeProvider clock)
    {
        (this.store, this.clock) = (store, clock);
        store.Run($"""
            CREATE TABLE IF NOT EXISTS scores (account TEXT NOT NULL, song TEXT NOT NULL, score INTEGER NOT NULL, multiplier INTEGER NOT NULL,
                star INTEGER NOT NULL, crown INTEGER NOT NULL, PRIMARY KEY (account, song)) STRICT
            """, $"CREATE INDEX IF NOT EXISTS scores_of_song ON scores (song, score)",
            $"CREATE TABLE IF NOT EXISTS gains (account TEXT NOT NULL, at INTEGER NOT NULL, points INTEGER NOT NULL) STRICT",
            $"CREATE INDEX IF NOT EXISTS gains_of_account ON gains (at, account)");
    }

    /// <summary>Keeps what is better than before.</summary>
    /// <returns>False for a result that the song's chart cannot give.</returns>
    public bool Take(Result result)
    {
        if (!IsPossible(result)) return false;
        store.Run(Gain(result), Keep(result));
        return true;
    }

    /// <summary>The same for many results at once; those that no chart can give are passed over.</summary>
    /// <param name="areNew">They were played since the last time; those that a player brings along are no gain.</param>
    public void Take(IEnumerable<Result> results, bool areNew)
    {
        var possible = results.Where(IsPossible).ToList();
        store.Run([.. areNew ? possible.Select(Gain) : [], .. possible.Select(Keep)]);
    }

    /// <summary>By how much everybody's bests have grown in that time, by account.</summary>
    public Dictionary<string, long> Gains(DateTimeOffset from, DateTimeOffset until) => store.Read($"""
        SELECT account, SUM(points) FROM gains WHERE at >= {from.ToUnixTimeSeconds()} AND at < {until.ToUnixTimeSeconds()} GROUP BY account
        """, static row => (row.GetString(0), row.GetInt64(1))).ToDictionary();

    /// <summary>The song's ranking, the best first.</summary>
    /// <param name="multiplier">Only results with this one; null for all.</param>
    public List<(Account Player, Result Best)> OfSong(string song, int? multiplier)
    {
        var people = store.Read($"""
            SELECT id, name, avatar, country, level, score, multiplier, star, crown FROM scores JOIN accounts ON id = account WHERE song = {song} AND score > 0
            """, row => (Player: new Account(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetInt32(4), false),
                Best: new Result(row.GetString(0), song, row.GetInt32(5), row.GetInt32(6), row.GetInt32(7), row.GetInt32(8))));
        return [.. people.Concat(ComputerPlayers.All.Results.Where(result => result.Song == song).Select(result => (Player: ComputerPlayers.All.ById[result.Player], Best: result)))
            .Where(row => multiplier == null || row.Best.Multiplier == multiplier).OrderByDescending(static row => row.Best.Score)];
    }

    /// <summary>What all people's bests on each song are worth together.</summary>
    public Dictionary<string, long> PointsOfSongs() => store.Read($"SELECT song, SUM(score) FROM scores GROUP BY song", static row => (row.GetString(0), row.GetInt64(1))).ToDictionary();

    /// <summary>Everybody with what they reached in all songs, by crowns, then by stars, then by level.</summary>
    public List<Standing> OfAll()
    {
        var people = store.Read($"""
            SELECT id, name, avatar, country, level, SUM(crown), SUM(star), SUM(score), COUNT(*) FROM scores JOIN accounts ON id = account GROUP BY id
            """, static row => new Standing(new Account(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetInt32(4), false),
                row.GetInt32(5), row.GetInt32(6), row.GetInt64(7), row.GetInt32(8)));
        var others = ComputerPlayers.All.Results.GroupBy(static result => result.Player).Select(all => new Standing(ComputerPlayers.All.ById[all.Key],
            all.Sum(static result => result.Crown), all.Sum(static result => result.Star), all.Sum(static result => (long)result.Score), all.Count()));
        return [.. people.Concat(others).OrderByDescending(static row => row.Crowns).ThenByDescending(static row => row.Stars).ThenByDescending(static row => row.Player.Level)];
    }

    public List<Result> OfPlayer(string id) => store.Read($"SELECT song, score, multiplier, star, crown FROM scores WHERE account = {id}",
        row => new Result(id, row.GetString(0), row.GetInt32(1), row.GetInt32(2), row.GetInt32(3), row.GetInt32(4)));

    private static bool IsPossible(Result result) =>
        SongLimits.Shipped.TryGetValue(result.Song, out var limits) && limits.Allows(result.Score, result.Multiplier, result.Star, result.Crown);

    private FormattableString Gain(Result result) => $"""
        INSERT INTO gains SELECT {result.Player}, {clock.GetUtcNow().ToUnixTimeSeconds()}, {result.Score} - COALESCE(MAX(score), 0)
        FROM scores WHERE account = {result.Player} AND song = {result.Song} HAVING {result.Score} > COALESCE(MAX(score), 0)
        """;

    private static FormattableString Keep(Result result) => $"""
        INSERT INTO scores VALUES ({result.Player}, {result.Song}, {result.Score}, {result.Multiplier}, {result.Star}, {result.Crown})
        ON CONFLICT DO UPDATE SET multiplier = CASE WHEN excluded.score > score THEN excluded.multiplier ELSE multiplier END,
            score = MAX(score, excluded.score), star = MAX(star, excluded.star), crown = MAX(crown, excluded.crown)
        WHERE excluded.score > score OR excluded.star > star OR excluded.crown > crown
        """;
}
