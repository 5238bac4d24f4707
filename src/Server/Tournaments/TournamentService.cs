/*
 * Runs the weekly tournaments: players enter, look at the table, and take a reward on the day
 * after play ends. No scores are stored here; Table works them out at each request from the gains
 * that RankingBook reports between start and end, and mixes in computer players. Two tables hold
 * the rest: who takes part, and which install claimed first. Enter has to come before a claim,
 * since somebody without a row in tournament_players is not in the table and gets no reward.
 */
using System.Globalization;
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Server.Accounts;
using Server.Rankings;

namespace Server.Tournaments;

/// <summary>
/// Who improves most in a week. What counts is by how much the bests have grown that the rankings have accepted; what a client says of
/// its score changes nothing.
/// </summary>
internal sealed class TournamentService
{
    private const int Ok = 1, Error = -1, NotFound = -5;
    private const int MostRows = 100, LongestText = 100;

    private readonly TimeProvider clock;
    private readonly Store store;
    private readonly AccountBook accounts;
    private readonly RankingBook rankings;

    private TournamentService(ServerOptions options)
    {
        (clock, store) = (options.Clock, new Store(options.Data));
        (accounts, rankings) = (new AccountBook(options, store), new RankingBook(store, options.Clock));
        // One claim per account and tournament can exist, which is what lets the first install
        // keep it.
        store.Run($"CREATE TABLE IF NOT EXISTS tournament_players (account TEXT NOT NULL, tournament INTEGER NOT NULL, PRIMARY KEY (account, tournament)) STRICT",
            $"CREATE TABLE IF NOT EXISTS tournament_claims (account TEXT NOT NULL, tournament INTEGER NOT NULL, install TEXT NOT NULL, PRIMARY KEY (account, tournament)) STRICT");
    }

    private sealed record Entry(string Account, string Name, string Avatar, int Score);

    public static void Map(WebApplication app, ServerOptions options)
    {
        var service = new TournamentService(options);
        app.MapForm("/tournament/api/getRewards", static (_, _) => Answer(new
        {
            tour_reward = TournamentPrizes.OfRanks.Select(static prize => new { rank = prize.Rank, reward = prize.Reward }),
            personal_reward = TournamentPrizes.OfStars.Select(static (prize, i) => new { milestone = i + 1, totalStar = prize.Stars, reward = prize.Reward }),
        }));
        app.MapOwnForm("/tournament/api/checkTournament", service.accounts, service.Enter);
        app.MapOwnForm("/tournament/api/checkRank", service.accounts, service.Look);
        app.MapOwnForm("/tournament/api/claimReward", service.accounts, service.Claim);
        // The rankings hear of every new best themselves, and names are those of the accounts.
        app.MapOwnForm("/tournament/api/updateScore", service.accounts, static (_, _) => Answer(new { }));
        app.MapOwnForm("/tournament/api/updateName", service.accounts, static (_, _) => Answer(new { }));
    }

    private DateTimeOffset Now => clock.GetUtcNow();

    /// <summary>Whoever asks takes part: in the tournament they name, else in the one that runs.</summary>
    private object Enter(Account caller, JsonElement sent)
    {
        // Find accepts ids from eight tournaments back to one ahead; anything else is null and
        // falls back to the present one.
        var asked = Tournament.Find(sent.Text("tournament_id", LongestText), Now);
        // An old one is only worth a visit while its reward waits.
        if (asked == null || asked.StatusAt(Now) == 3 && IsClaimed(caller, asked, sent) != false) asked = Tournament.At(Now);
        // On the seventh day the present tournament has ended already. Somebody with no row in
        // cup-5 is then entered in cup-6, while somebody who played in cup-5 stays there and can
        // still see the result.
        if (asked.StatusAt(Now) == 3 && IsClaimed(caller, asked, sent) == null) asked = asked.Next;
        // This has to happen before Tell, or the caller would be missing from the table and
        // is_claimed would be true for them.
        store.Run($"INSERT OR IGNORE INTO tournament_players (account, tournament) VALUES ({caller.Id}, {asked.Number})");
        return Answer(Tell(caller, asked, sent));
    }

    /// <summary>
    /// Looking enters nobody: a caller who does not take part gets the table without a row of their
    /// own.
    /// </summary>
    private object Look(Account caller, JsonElement sent) => Tournament.Find(sent.Text("tournament_id", LongestText), Now) is { } asked
        ? Answer(Tell(caller, asked, sent))
        : new { result_code = NotFound, detail = "There is no such tournament", rawdata = JsonSerializer.Serialize(new { next_tournament_date = Write(Tournament.At(Now).Next.Start) }) };

    private object Claim(Account caller, JsonElement sent)
    {
        if (Tournament.Find(sent.Text("tournament_id", LongestText), Now) is not { } asked || asked.StatusAt(Now) != 3) return new { result_code = Error, detail = "It still runs" };
        var index = Table(asked).FindIndex(entry => entry.Account == caller.Id);
        // The insert must precede IsClaimed below. It leaves an earlier claim alone, so the check
        // then tells whether the stored install is this one: the same install gets its reward
        // again, another gets rank -1 and an empty list. Index 19 is rank 20 and still wins; from
        // index 20 on For returns null, which is answered in the same way.
        store.Run($"INSERT OR IGNORE INTO tournament_claims (account, tournament, install) VALUES ({caller.Id}, {asked.Number}, {InstallIn(sent)})");
        // An answer can be lost on its way: whoever has asked first is told again.
        var reward = index >= 0 && IsClaimed(caller, asked, sent) == false ? TournamentPrizes.For(index) : null;
        return Answer(new { rank = reward == null ? -1 : index + 1, reward = reward ?? [] });
    }

    private object Tell(Account caller, Tournament asked, JsonElement sent)
    {
        var table = Table(asked);
        var own = table.FindIndex(entry => entry.Account == caller.Id);
        // A caller at index 150 is added as row 101. An index of -1 also takes the first branch,
        // so table[own] is not reached without a row.
        var shown = own < MostRows ? table.Take(MostRows) : table.Take(MostRows).Append(table[own]);
        // Here is_claimed means that nothing can be taken: it is also true for those who did not
        // take part, for whom IsClaimed gives null.
        return new
        {
            tournament_id = asked.Id, season_name = asked.Name, start_time = Write(asked.Start), end_time = Write(asked.End), status = asked.StatusAt(Now),
            is_claimed = IsClaimed(caller, asked, sent) != false, next_tournament_id = asked.Next.Id, next_tournament_date = Write(asked.Next.Start),
            // Players know themselves by their install; nobody else's business.
            players = shown.Select(entry => new
            {
                appsflyer_id = entry.Account == caller.Id ? InstallIn(sent) : entry.Account, facebook_id = entry.Account, name = entry.Name, avatar = entry.Avatar, score = entry.Score,
            }),
        };
    }

    private List<Entry> Table(Tournament asked)
    {
        // Gains are summed over the tournament's own time, so a best from after its end does not
        // count. Players without any get 0, and sums beyond int are cut to its largest value.
        var gains = rankings.Gains(asked.Start, asked.End);
        var people = store.Read($"SELECT id, name, avatar FROM tournament_players JOIN accounts ON id = account WHERE tournament = {asked.Number}",
            row => new Entry(row.GetString(0), row.GetString(1), row.GetString(2), (int)Math.Min(gains.GetValueOrDefault(row.GetString(0)), int.MaxValue)));
        // The part of the six days of play that is over: 0.5 after three days, and 1 from the end
        // on, so that computer scores stop growing.
        var share = Math.Clamp((Now - asked.Start) / (asked.End - asked.Start), 0, 1);
        // Strength 0.8 and chance 0.5 give 300 + 2000 = 2300 at the end and 1150 at half time. The
        // tournament's id goes into the chance, so luck differs from week to week.
        var others = ComputerPlayers.All.ById.Values.Select(player => new Entry(player.Id, player.Name, player.Avatar,
            (int)((300 + 5000 * ComputerPlayers.StrengthOf(player) * ComputerPlayers.Chance(player.Id, asked.Id)) * share)));
        // The sort is stable, so at equal scores people stand before computer players.
        return [.. people.Concat(others).OrderByDescending(static entry => entry.Score)];
    }

    /// <summary>Whether another install has the reward. Null for a player who did not take part.</summary>
    private bool? IsClaimed(Account caller, Tournament asked, JsonElement sent) => store.Read($"""
        SELECT install FROM tournament_players LEFT JOIN tournament_claims USING (account, tournament) WHERE account = {caller.Id} AND tournament = {asked.Number}
        """, row => (bool?)(!row.IsDBNull(0) && row.GetString(0) != InstallIn(sent))).FirstOrDefault();

    private static string InstallIn(JsonElement sent) => sent.Text("appsflyer_id", LongestText) ?? "";

    /// <summary>
    /// The data travels as JSON text inside the JSON answer, so a reader has to parse rawdata a
    /// second time.
    /// </summary>
    private static object Answer(object data) => new { result_code = Ok, rawdata = JsonSerializer.Serialize(data) };

    /// <summary>
    /// The invariant culture matters because "/" and ":" in a format stand for the separators of
    /// the culture in use.
    /// </summary>
    private static string Write(DateTimeOffset time) => time.UtcDateTime.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);
}
