using Game.Social;
using Game.Tests.Profile;

namespace Game.Tests.Social;

public class FriendsRankingTests : ProfileTest
{
    [Fact]
    public void Who_climbs_learns_whom_they_passed()
    {
        var service = LevelRankingService.Instance;
        service.infoAllSong = new AllSongRanking();
        string[] names = ["a", "b", "c", "me", "d"];
        var song = new InfoInASong("7", [.. names.Select(static (name, i) => new InfoPlayerInSong(name, name, 0, 1, 500 - i * 100, 0, 1, 1, ""))]) { rankMe = 3 };
        service.infoAllSong.DicSong["7"] = song;

        song.AddorUpdateMeScore(new InfoPlayerInSong("me", "me", 0, 1, 450, 450, 1, 1, "")).ShouldBeTrue();
        (song.rankMe, service.GetYouBeatPlayerBySong("7")?.player_id).ShouldBe((1, "b"));

        song.AddorUpdateMeScore(new InfoPlayerInSong("me", "me", 0, 1, 20, 20, 1, 1, "")).ShouldBeFalse();
        (song.listPlayer[1].score, service.GetYouBeatPlayerBySong("7")).ShouldBe((450, null));
    }

    [Fact]
    public void A_crown_is_worth_more_than_the_stars_below_it()
    {
        List<InfoPlayerInSong> rows = [Row("Adam", 1, 2), Row("Zoe", 1, 0), Row("Ben", 0, 3), Row("Cleo", 0, 3)];
        rows.Sort(CompareInfoPlayerInSong.Instance);
        rows.Select(static row => row.player_name).ShouldBe(["Zoe", "Adam", "Cleo", "Ben"]);

        static InfoPlayerInSong Row(string name, int crown, int star) => new(name, name, crown, star, 100, 0, 1, 1, "");
    }
}
