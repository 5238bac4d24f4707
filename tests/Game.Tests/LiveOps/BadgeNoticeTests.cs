using Game.App;
using Game.Config;
using Game.LiveOps;
using Game.Tests.Gameplay;
using Stage.Nodes;

namespace Game.Tests.LiveOps;

public sealed class BadgeNoticeTests
{
    [Fact]
    public void Notices_come_two_at_a_time_until_all_were_seen()
    {
        using var rig = new SceneRig();
        HashSet<NotificationView> seen = [];
        for (var i = 0; i < 3; i++) SV_Root.Instance.ShowNotifyUnlockBadge(new ConfigBadgeItem { name = "Badge" + i, amountToUnlock = 10 }, i);
        for (var i = 0; i < 20; i++)
        {
            var shown = SceneTree.FindAll<NotificationView>().ToList();
            shown.Count.ShouldBeLessThanOrEqualTo(2);
            seen.UnionWith(shown);
            rig.Seconds(0.5f);
        }
        seen.Count.ShouldBe(3);
        SceneTree.FindAll<NotificationView>().ShouldBeEmpty();
    }

    [Fact]
    public void A_notice_waits_until_the_pop_up_is_answered()
    {
        using var rig = new SceneRig();
        SceneManager.Instance.QuitGame();
        rig.Seconds(0.5f);
        SV_Root.Instance.ShowNotifyUnlockBadge(new ConfigBadgeItem { name = "Badge", amountToUnlock = 10 }, 1);
        rig.Seconds(5);
        SceneTree.FindAll<NotificationView>().ShouldBeEmpty();
        SV_Root.Instance.Close();
        rig.Seconds(1);
        SceneTree.FindAll<NotificationView>().Count().ShouldBe(1);
    }
}
