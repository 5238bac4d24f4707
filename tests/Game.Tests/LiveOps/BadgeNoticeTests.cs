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
}
