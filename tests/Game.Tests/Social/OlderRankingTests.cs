using Game.Social;
using Game.Tests.Profile;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Tests.Social;

public sealed class OlderRankingTests : ProfileTest
{
    [Fact]
    public void Friends_ride_on_tiles_when_the_player_comes_near_and_not_one_behind_the_other()
    {
        var race = new ProgessFriendPoint();
        race.Init([Row("best", 900), Row("near", 505), Row("next", 500), Row("weak", 90), Row("me", 60), Row("behind", 10)], "me", 60);
        race.Next!.player_id.ShouldBe("me");
        var seen = new List<string>();
        for (var (tile, score) = (0, 0); score < 1000; tile++, score += 10)
        {
            race.UpdateProgress(score);
            if (race.GetFriendToShow(tile, score, "me") is { } friend) seen.Add($"{friend} at {score}");
        }
        seen.ShouldBe(["next at 490", "best at 890"]);
        race.Next.ShouldBeNull();

        race.Init([], "me", 150);
        (race.GetFriendToShow(0, 130, "me"), race.GetFriendToShow(1, 140, "me"), race.GetFriendToShow(2, 150, "me")).ShouldBe((null, "me", null));

        static InfoPlayerInSong Row(string id, int score) => new(id, id, 0, 0, score, 0, 1, 1, "");
    }

    [Fact]
    public void Older_menus_find_the_rankings_under_their_names()
    {
        Templates.Discover(typeof(OlderRankings).Assembly);
        Templates.HasScene(OlderRankings.OfSong).ShouldBeTrue();
        var canvas = Stage.Scene.Add("Canvas");
        canvas.Add<Canvas>();
        Templates.Create(OlderRankings.OfAll, canvas).GetBelow<UGUI_Leaderboard>().ShouldNotBeNull();
    }
}
