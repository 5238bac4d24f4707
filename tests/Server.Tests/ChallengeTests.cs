using System.Net.Http.Json;
using System.Text.Json;

namespace Server.Tests;

public sealed class ChallengeTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("chordara-challenges").FullName;
    private readonly HttpClient client = new();
    private GameServer server = null!;

    public async ValueTask InitializeAsync() => server = await GameServer.StartAsync(new ServerOptions(folder, IsQuiet: true));

    public async ValueTask DisposeAsync()
    {
        client.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task The_days_board_names_players_by_their_best_and_takes_no_score_from_strangers()
    {
        var token = (await Call("CreateAccount", new { name = "Anna" })).GetProperty("result").GetProperty("token").GetString()!;
        (await Call("AddScore", new { score = 500, challengeType = "skilled" })).GetProperty("code").GetInt32().ShouldBe(401);
        (await Call("AddScore", new { score = 100_000_000, challengeType = "skilled" }, token)).GetProperty("code").GetInt32().ShouldBe(403);
        (await Call("AddScore", new { score = 500, challengeType = "everything" }, token)).GetProperty("code").GetInt32().ShouldBe(403);
        foreach (var score in (int[])[500, 900, 300]) (await Call("AddScore", new { score, challengeType = "skilled" }, token)).GetProperty("code").GetInt32().ShouldBe(0);

        var all = new { challengeTypes = new[] { "beginner", "skilled", "master" } };
        var own = (await Call("GetMyScore", all, token)).GetProperty("result");
        own.EnumerateObject().Select(static it => (it.Name, it.Value.GetInt32())).ShouldBe([("beginner", 0), ("skilled", 900), ("master", 0)]);

        var leaders = (await Call("GetChallengeLeader", new { challengeTypes = new[] { "skilled" } })).GetProperty("result").GetProperty("skilled").EnumerateArray().ToList();
        leaders.Single(static row => row.GetProperty("fbUsername").GetString() == "Anna").GetProperty("score").GetInt32().ShouldBe(900);
        leaders.ConvertAll(static row => row.GetProperty("score").GetInt32()).ShouldBeInOrder(SortDirection.Descending);
        var best = (await Call("GetWordBestScore", all)).GetProperty("result").GetProperty("skilled")[0].GetProperty("score").GetInt32();
        best.ShouldBeGreaterThanOrEqualTo(leaders[0].GetProperty("score").GetInt32());
    }

    private async Task<JsonElement> Call(string function, object parameters, string token = "")
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, server.Address + "functions/" + function) { Content = JsonContent.Create(parameters) };
        request.Headers.Add("X-Account-Token", token);
        using var answer = await client.SendAsync(request);
        return await answer.Content.ReadFromJsonAsync<JsonElement>();
    }
}
