using Game.Config;
using Game.LiveOps;
using Game.Profile;

namespace Game.Tests.Profile;

public class BadgeTests : ProfileTest
{
    [Fact]
    public void A_song_brings_badges_closer_and_unlocks_those_it_reaches()
    {
        Config.configBadge = new ConfigBadge();
        Config.configBadge.LoadFromString("""
            id	type	level	name	description	amount
            Sync_1	sync_star	1	One		10
            sync_2	SYNC_STAR	2	Two		15
            sync_3	SYNC_STAR	3	Three		99
            trek_1	SONG_TREKKER	1	New		5
            revive_1	REVIVE_HERO	1	Back		1
            """);
        var badges = BadgeTrackerManager.Instance;
        Player.UpdateSongDataScore(5, 0, 2, 100, false, "");

        badges.UpdateBadgeDataTrack(new BadgeDataTrack(2, 15, 0, 0));
        badges.ListBadgeUpdateNotify.ConvertAll(badge => badge.id).ShouldBe(["trek_1", "Sync_1"]);
        badges.CheckBadgeUnlock();
        badges.CheckBadgeUnlock();
        badges.ListBadgeUnlockNotifyReady.ConvertAll(badge => badge.id).ShouldBe(["Sync_1", "sync_2"]);
        badges.GetCurrentItemProgress(BADGE_TYPE.SYNC_STAR)!.id.ShouldBe("sync_3");

        badges.UpdateBadgeTrackBeforePlaySong();
        badges.UpdateBadgeDataTrack(new BadgeDataTrack(2, 0, 0, 1));
        badges.ListBadgeUpdateNotify.ShouldHaveSingleItem().id.ShouldBe("revive_1");
        badges.ListBadgeUnlockNotifyReady.ShouldBeEmpty();
    }
}
