/*
 * Plays battles against the computer and follows their points into the season ranking, past the
 * season's end and on to its reward. The server runs on a ManualClock, so Play has to move time
 * between messages or the battle stands still. A battle played with a token counts by itself, but
 * reaches the ranking a little later, so tests ask repeatedly until it shows. One played without a
 * token returns a ticket, which postScore exchanges for the points once.
 */
using System.Text.Json;

namespace Server.Tests;

public sealed class SeasonTests : ServerTest
{
    /// <summary>
    /// These are sent by the player, and those in the next line are awaited from the server. The
    /// directions have separate numbers: 11 is Score one way and Finish the other.
    /// </summary>
    private const int Score = 11, Ready = 13, QuickMatch = 14, Miss = 15;
    private const int Moved = 4, ReadyToPlay = 8, Finish = 11;
    private const int Day = 24 * 60 * 60;

    private readonly ManualClock clock = new();

    protected override TimeProvider Clock => clock;

    // The battles don't wait for the disk, so the test does.
    [Fact(Timeout = 60_000)]
    public async Task A_ranked_battle_counts_once_and_the_season_pays_for_it_once()
    {
        var stop = TestContext.Current.CancellationToken;
        var token = await Account("Anna");
        (await Play(token)).TryGetProperty("season_ticket", out _).ShouldBeFalse("it counts by itself");
        // Noted before the clock moves, since the later questions are about this season after it
        // has ended.
        var season = (await Ask("fetchSeason")).GetProperty("data").GetProperty("season").GetInt32();
        while ((await Ask("rankMe", null, token)).GetProperty("battle_points").GetInt32() == 0) await Task.Delay(20, stop);
        (await Ask("rankMe", null, token)).GetProperty("rank_me").GetInt32().ShouldBePositive();
        (await Ask("top")).GetProperty("data").EnumerateArray().ShouldContain(static row => row.GetProperty("facebook_name").GetString() == "Anna");
        (await Code("getUserSeason", new { season }, token)).ShouldBe(1, "it still runs");

        // Fifteen days lead into the next season, where Anna has no points yet.
        clock.Pass(15 * Day);
        (await Ask("rankMe", null, token)).GetProperty("battle_points").GetInt32().ShouldBe(0);
        // The result code goes from 1 while the season runs to 2 when its reward is waiting, and
        // to 3 once setClaimed has been called.
        var ending = await Ask("getUserSeason", new { season }, token);
        ending.GetProperty("result_code").GetInt32().ShouldBe(2);
        var avatar = ending.GetProperty("data").GetProperty("avatar")[0].GetString();
        (await Code("setClaimed", new { season }, token)).ShouldBe(1);
        (await Code("getUserSeason", new { season }, token)).ShouldBe(3);

        // A battle that ended with the season, after the others were told how that one ended.
        var late = await Account("Ben");
        // Gives Ben points in the ended season by writing to the table directly, after Anna has
        // been told her final rank.
        new Store(Folder).Run($"INSERT INTO season_points (account, season, points, battles, wins) SELECT id, {season}, 100, 1, 1 FROM accounts WHERE name = 'Ben'");
        var latest = await Ask("getUserSeason", new { season }, late);
        // Ben may not be given first place any more, but his final rank may be better than the
        // plain rank in the same answer.
        latest.GetProperty("final_rank").GetInt32().ShouldBeInRange(2, latest.GetProperty("data").GetProperty("rank").GetInt32());

        // Puts Anna into the new season's ranking, where her avatar can be seen. One that she
        // hasn't earned must leave avatar_3 in place; the one from the season's reward is
        // accepted.
        await Play(token);
        await Code("postProfile", new { avatarType = "Legendary_9" }, token);
        (await Worn()).ShouldBe("avatar_3");
        await Code("postProfile", new { avatarType = avatar }, token);
        (await Worn()).ShouldBe(avatar);

        async Task<string?> Worn()
        {
            // Waits for Anna's row, not for a change of avatar. If the row never comes, the test's
            // timeout cancels the delay and ends the loop.
            while (true)
            {
                foreach (var row in (await Ask("top")).GetProperty("data").EnumerateArray())
                    if (row.GetProperty("facebook_name").GetString() == "Anna") return row.GetProperty("avatarType").GetString();
                await Task.Delay(20, stop);
            }
        }
    }

    [Fact]
    public async Task Who_plays_without_an_account_counts_the_battle_for_the_one_that_they_open_then()
    {
        var ticket = (await Play(null)).GetProperty("season_ticket").GetString()!;
        // A changed ticket is refused and doesn't use up the real one. That one works for Anna
        // once, ignoring the 9999 sent along, and is then void for Ben.
        var (anna, ben) = (await Account("Anna"), await Account("Ben"));
        (await Code("postScore", new { battle_points = 9999, index = 0 }, anna)).ShouldBe(-1, "points come from battles only");
        (await Code("postScore", new { ticket = ticket + "0" }, anna)).ShouldBe(-1);
        (await Code("postScore", new { battle_points = 9999, ticket }, anna)).ShouldBe(1);
        (await Code("postScore", new { ticket }, ben)).ShouldBe(-1);
        (await Ask("rankMe", null, anna)).GetProperty("battle_points").GetInt32().ShouldBeInRange(10, 100);
        (await Code("postScore", new { ticket }, "")).ShouldBe(-2);
    }

    /// <summary>A quick match with players of the computer, lost after a few tiles.</summary>
    private async Task<JsonElement> Play(string? token)
    {
        using var player = await BattleClient.Enter(Server.Address, "Anna", token: token);
        await player.Ask(QuickMatch);
        // Five steps rather than one of 35 seconds, because a Pass calls each timer only once
        // however far it moves.
        for (var i = 0; i < 5; i++) clock.Pass(7);
        await player.Hear(Moved);
        await player.Tell(Ready);
        await player.Hear(ReadyToPlay);
        clock.Pass(20);
        await player.Tell(Score, 20);
        // The others may be out already, and then the end is told at once.
        await player.Ask(Miss, 20);
        // Long enough for the others to finish without the player, so that the end is told.
        clock.Pass(600);
        return await player.Hear(Finish);
    }

    private async Task<string> Account(string name) => (await Call("CreateAccount", new { name, avatar = "avatar_3" })).Result.GetProperty("token").GetString()!;

    private async Task<int> Code(string what, object? data, string token) => (await Ask(what, data, token)).GetProperty("result_code").GetInt32();

    /// <summary>
    /// The data travels as JSON text in a form field, and no data becomes an empty object. The HTTP
    /// status isn't checked; refusals are read from result_code.
    /// </summary>
    private async Task<JsonElement> Ask(string what, object? data = null, string token = "")
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{Server.Address}ranking/api/{what}")
        {
            Content = new FormUrlEncodedContent([new("accessKey", ""), new("data", JsonSerializer.Serialize(data ?? new { }))]),
        };
        request.Headers.Add("X-Account-Token", token);
        using var reply = await Client.SendAsync(request);
        return JsonSerializer.Deserialize<JsonElement>(await reply.Content.ReadAsStringAsync());
    }
}
