using Game.App;
using Game.Config;
using Game.Core;
using Game.LiveOps;
using Game.Profile;
using Game.Results;
using Game.Tests.Gameplay;
using Game.Ui.Menu;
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
    public void A_notice_waits_until_pop_ups_are_answered_and_the_mascot_has_spoken()
    {
        using var rig = new SceneRig();
        SceneManager.Instance.QuitGame();
        rig.Seconds(0.5f);
        SV_Root.Instance.ShowNotifyUnlockBadge(new ConfigBadgeItem { name = "Badge", amountToUnlock = 10 }, 1);
        rig.Seconds(5);
        SceneTree.FindAll<NotificationView>().ShouldBeEmpty();
        SV_Root.Instance.Close();
        rig.Seconds(0.3f);
        var talk = MascotTalk.Build("Talk", "Map.Welcome", 1700);
        rig.Seconds(5);
        SceneTree.FindAll<NotificationView>().ShouldBeEmpty();
        talk.Go();
        rig.Seconds(1);
        SceneTree.FindAll<NotificationView>().Count().ShouldBe(1);
        SceneManager.Instance.QuitGame();
        rig.Seconds(0.5f);
        SceneTree.FindAll<NotificationView>().ShouldBeEmpty("it makes room");
    }

    [Fact]
    public void The_first_badge_is_told_on_the_result_and_the_menu_then_explains_badges()
    {
        using var rig = new SceneRig();
        var player = PlayerDataService.Instance;
        player.isTutorialDone = player.isOnBoard1stHomeDone = true;
        player.GetPlayerData().UpdateBadgeDataTrack(new BadgeDataTrack { totalSongUnique = 1 });
        rig.Open(SceneRig.Song(1));
        SceneManager.Instance.OpenScene(Scenes.ResultUI);
        rig.Until(static () => SceneTree.Find<ResultSceneController>() != null, "the result");
        rig.Seconds(0.5);
        SceneTree.Find<ResultSceneController>()!.ShowAll();
        GotReward.Show("items/coin", 100, "Gift.Open");
        rig.Seconds(8);
        SceneTree.Find<MascotTalk>().ShouldBeNull("nobody would see it behind a gift");
        SceneTree.Find<GotReward>()!.OnKeyBack();
        rig.Until(static () => SceneTree.Find<MascotTalk>() != null, "the mascot");
        rig.Until(static () => SceneTree.Find<CongratBadgePopup>() != null, "the badge", 12);
        rig.Seconds(1);
        SceneTree.Find<MascotTalk>().ShouldBeNull("it has given way to the badge");
        SceneTree.Find<CongratBadgePopup>()!.OnKeyBack();
        rig.Until(static () => SceneTree.Find<ContentSceneController>() is { CurrentSceneType: MergeSceneType.BADGE }, "the badges", 12);
        SceneTree.Find<CongratBadgePopup>(hidden: false).ShouldBeNull("it was told already");
    }
}
