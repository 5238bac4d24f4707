namespace Server.Tests;

public sealed class ChallengeTests : ServerTest
{
    [Fact]
    public async Task The_days_board_names_players_by_their_best_and_takes_no_score_from_strangers()
    {
        var token = (await Call("CreateAccount", new { name = "Anna" })).Result.GetProperty("token").GetString()!;
        (await Call("AddScore", new { score = 500, challengeType = "skilled" })).Code.ShouldBe(401);
        (await Call("AddScore", new { score = 100_000_000, challengeType = "skilled" }, token)).Code.ShouldBe(403);
        (await Call("AddScore", new { score = 500, challengeType = "everything" }, token)).Code.ShouldBe(403);
        foreach (var score in (int[])[500, 900, 300]) (await Call("AddScore", new { score, challengeType = "skilled" }, token)).Code.ShouldBe(0);

        var all = new { challengeTypes = new[] { "beginner", "skilled", "master" } };
        var own = (await Call("GetMyScore", all, token)).Result;
        own.EnumerateObject().Select(static it => (it.Name, it.Value.GetInt32())).ShouldBe([("beginner", 0), ("skilled", 900), ("master", 0)]);

        var leaders = (await Call("GetChallengeLeader", new { challengeTypes = new[] { "skilled" } })).Result.GetProperty("skilled").EnumerateArray().ToList();
        leaders.Single(static row => row.GetProperty("fbUsername").GetString() == "Anna").GetProperty("score").GetInt32().ShouldBe(900);
        leaders.ConvertAll(static row => row.GetProperty("score").GetInt32()).ShouldBeInOrder(SortDirection.Descending);
        var best = (await Call("GetWordBestScore", all)).Result.GetProperty("skilled")[0].GetProperty("score").GetInt32();
        best.ShouldBeGreaterThanOrEqualTo(leaders[0].GetProperty("score").GetInt32());
    }
}
