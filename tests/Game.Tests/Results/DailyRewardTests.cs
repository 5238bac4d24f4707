using Game.App;
using Game.Config;
using Game.Core;
using Game.Kit;
using Game.Profile;
using Game.Results;
using Game.Tests.Gameplay;
using Game.Tests.Profile;
using Stage.Nodes;

namespace Game.Tests.Results;

public sealed class DailyRewardTests
{
    [Fact]
    public void A_day_is_taken_once_and_after_the_last_the_calendar_begins_anew()
    {
        using var rig = new SceneRig();
        var player = PlayerDataService.Instance;
        player.GMClaimReward(27);
        var before = player.GetRuby();
        SceneManager.Instance.OpenPopup(Scenes.DailyRewardPopUp, false);
        rig.Seconds(0.5);
        var popup = SceneTree.Find<DailyRewardPopUp>()!;
        popup.OnClaimDailyRewardItem();
        popup.OnClaimDailyRewardItem();
        rig.Seconds(0.5);

        player.GetRuby().ShouldBe(before + 30);
        SceneTree.Find<GotReward>(hidden: false).ShouldNotBeNull();
        var record = player.GetUserDailyReward();
        (record.currentClaimed, record.claimed, record.loop).ShouldBe((0, true, true));
    }

    [Fact]
    public void Where_a_clock_that_was_ahead_took_todays_reward_the_next_one_comes_tomorrow()
    {
        using var rig = new SceneRig();
        var player = PlayerDataService.Instance;
        foreach (var (day, isGiven) in (ReadOnlySpan<(int, bool)>)[(25, true), (24, true), (25, false), (26, true)])
        {
            GlobalService.Instance.Device = new DeviceTime(new DateTime(2026, 3, day, 12, 0, 0));
            var before = player.GetUserDailyReward().currentClaimed;
            SceneManager.Instance.OpenPopup(Scenes.DailyRewardPopUp, false);
            rig.Seconds(0.5);
            SceneTree.Find<DailyRewardPopUp>()!.OnClaimDailyRewardItem();
            (player.GetUserDailyReward().currentClaimed - before).ShouldBe(isGiven ? 1 : 0);
            rig.Seconds(0.5);
            while (SV_Root.Instance.HavePopup())
            {
                SV_Root.Instance.OnKeyBack();
                rig.Seconds(0.5);
            }
        }
    }

    [Theory]
    [InlineData(5, 6, false, "items/coin", DayState.Taken)]
    [InlineData(6, 6, false, "items/coin", DayState.Today)]
    [InlineData(6, 6, true, "items/coin", DayState.Taken)]
    [InlineData(7, 6, false, "items/diamond", DayState.Later)]
    [InlineData(8, 6, false, "items/gift", DayState.Later)]
    public void Later_days_hide_what_they_bring_unless_they_are_special(int day, int active, bool isClaimed, string art, DayState state)
    {
        var row = new ConfigDailyRewardModel { day = day, coin = day == 7 ? 0 : 50, diamond = day == 7 ? 10 : 0, hightlight = day == 7 ? 1 : 0 };
        var view = DailyRewardPopUp.ViewOf(row, active, isClaimed);
        (view.Art, view.State).ShouldBe((art, state));
    }
}
