/*
 * Follows one tournament from its start to the claimed reward, on a clock that the test moves by
 * days. Results go in through Score, the same function that ordinary play uses, and the tournament
 * only measures how far each player's best has risen since it began. Ask returns the plain answer
 * with its result code, while Data unpacks the tournament inside it.
 */
using System.Text.Json;

namespace Server.Tests;

public sealed class TournamentTests : ServerTest
{
    private const int Day = 24 * 60 * 60;

    private readonly ManualClock clock = new();

    protected override TimeProvider Clock => clock;

    [Fact]
    public async Task What_counts_is_by_how_much_bests_have_grown_and_the_reward_goes_to_one_install_however_often_it_asks()
    {
        var (anna, ben) = (await Account("Anna"), await Account("Ben"));
        // Scored a week before the cup, so Ben's later 700 counts as 100. Anna has no earlier best
        // and gets her full 500; her 300 after it adds nothing.
        await Score(ben, 600);
        clock.Pass(7 * Day);
        var cup = (await Data("checkTournament", "", anna)).GetProperty("tournament_id").GetString();
        (await Data("checkTournament", "", ben)).GetProperty("status").GetInt32().ShouldBe(2);
        await Score(anna, 500);
        await Score(anna, 300);
        await Score(ben, 700);
        // A score that the game reports by itself must change nothing: Ben stays at 100 below.
        await Ask("updateScore", new { tournament_id = cup, score = 1_000_000 }, ben);
        People(await Data("checkRank", cup, anna)).ShouldBe([("Anna", 500, "install"), ("Ben", 100, null)], ignoreOrder: true);
        (await Ask("claimReward", new { tournament_id = cup }, anna)).GetProperty("result_code").GetInt32().ShouldBe(-1, "it still runs");

        // Lifts Anna to first place before the six days end the cup.
        await Score(anna, 9000);
        clock.Pass(6 * Day);
        var ended = await Data("checkRank", cup, anna);
        (ended.GetProperty("status").GetInt32(), ended.GetProperty("is_claimed").GetBoolean()).ShouldBe((3, false));
        // The same install may ask again and hears the same rank. Another install of the same
        // account gets -1 and is led to a different tournament.
        var rank = (await Data("claimReward", cup, anna)).GetProperty("rank").GetInt32();
        rank.ShouldBe(1);
        (await Data("claimReward", cup, anna)).GetProperty("rank").GetInt32().ShouldBe(rank, "the first answer may be lost");
        (await Data("claimReward", cup, anna, "another")).GetProperty("rank").GetInt32().ShouldBe(-1);
        (await Data("checkTournament", cup, anna, "another")).GetProperty("tournament_id").GetString().ShouldNotBe(cup);
        (await Ask("checkRank", new { tournament_id = "cup-1'; DROP TABLE gains; --" }, anna)).GetProperty("result_code").GetInt32().ShouldBe(-5);
    }

    /// <summary>
    /// Leaves out the computer's players, whose ids begin with "computer". An install id is kept
    /// only if it is the asker's, so Ben's row must show null to Anna.
    /// </summary>
    private static List<(string?, int, string?)> People(JsonElement tournament) => [.. tournament.GetProperty("players").EnumerateArray()
        .Where(static row => !row.GetProperty("facebook_id").GetString()!.StartsWith("computer", StringComparison.Ordinal))
        .Select(static row => (row.GetProperty("name").GetString(), row.GetProperty("score").GetInt32(), row.GetProperty("appsflyer_id").GetString() is "install" ? "install" : null))];

    private async Task<string> Account(string name) => (await Call("CreateAccount", new { name })).Result.GetProperty("token").GetString()!;

    /// <summary>
    /// Checks the code itself, so a refused score fails here and not in a later ranking.
    /// </summary>
    private async Task Score(string token, int score) => (await Call("SongScoreUpdate", new { song_id = 1, multiplier = 20, star = 1, crown = 0, profile = $$"""{"score":{{score}},"level":1}""" }, token)).Code.ShouldBe(0);

    /// <summary>
    /// The tournament is JSON text within the JSON answer and is parsed a second time. Refusals are
    /// checked through Ask instead.
    /// </summary>
    private async Task<JsonElement> Data(string what, string? tournament, string token, string install = "install") =>
        JsonSerializer.Deserialize<JsonElement>((await Ask(what, new { appsflyer_id = install, tournament_id = tournament }, token)).GetProperty("rawdata").GetString()!);

    private async Task<JsonElement> Ask(string what, object data, string token)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{Server.Address}tournament/api/{what}") { Content = new FormUrlEncodedContent([new("data", JsonSerializer.Serialize(data))]) };
        request.Headers.Add("X-Account-Token", token);
        using var reply = await Client.SendAsync(request);
        return JsonSerializer.Deserialize<JsonElement>(await reply.Content.ReadAsStringAsync());
    }
}
