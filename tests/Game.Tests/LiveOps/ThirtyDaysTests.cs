using Game.Config;
using Game.Core;
using Game.Cosmetics;
using Game.LiveOps;
using Game.Tests.Profile;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Tests.LiveOps;

/// <summary>A player who comes every day, on a clock that is set forward and back and changes to summer time over the end of the year.</summary>
public sealed class ThirtyDaysTests : ProfileTest
{
    private static readonly DateTime first = new(2026, 12, 10, 9, 0, 0);

    /// <summary>A month ahead and back, a day back, and a year ahead and back.</summary>
    private static readonly int[] days = [.. Enumerable.Range(0, 12), 45, .. Enumerable.Range(10, 8), 380, .. Enumerable.Range(18, 14)];

    [Fact]
    public void Each_date_gives_what_it_has_once_and_nothing_gets_stuck()
    {
        FileUtilities.DeleteFile("QuestService");
        Config.configDailyQuest = ShippedConfiguration.Table<ConfigDailyQuest>("ConfigDailyQuest");
        Config.config_daily_reward = ShippedConfiguration.Table<ConfigDailyReward>("configDailyReward");
        Service.isTutorialDone = true;
        var quests = new DailyQuestService();
        quests.Init();
        var parties = SceneTree.KeptScene.Add("Parties").Add<PartyManager>();
        parties.PostProcessParty(Resources.Text("live/parties/winter")!.Replace("{year}", "2026"));
        var card = new IngamePopup { popupId = "card", limitPerDay = 1, isRecipientTimeZone = true };
        HashSet<DateTime> rewarded = [], shown = [];
        HashSet<(DateTime, int)> claimed = [];

        foreach (var day in days)
        {
            Device.Ahead = first.AddDays(day) - Noon;
            Device.ZoneHours = day >= 15 ? 1 : 0;
            var today = Device.GetLocalNow().Date;

            for (var task = quests.GetCurrentQuest(); task is { status: DailyQuestStatus.Running }; task = quests.GetCurrentQuest())
                quests.ReportDailyQuest([new ReportQuestModel(task.Row!.GetQuestType(), task.Row.paramValue)], true);
            foreach (var task in quests.GetDailyQuest()!.quest_data)
                if (quests.OnClaim(task.id)) claimed.Add((today, task.id)).ShouldBeTrue();

            Service.ResetDailyRewardState();
            if (!Service.GetUserDailyReward().claimed) rewarded.Add(today).ShouldBeTrue($"a second gift on {today:d}");
            Service.UpdateDayClaimDailyReward(Service.GetUserDailyReward().currentClaimed + 1);
            Service.GetUserDailyReward().claimed.ShouldBeTrue();

            if (IngamePopupSystem.Qualifies(card)) shown.Add(today);
            IngamePopupSystem.Count(card);
            IngamePopupSystem.Qualifies(card).ShouldBeFalse();

            parties.Check(Device.GetLocalNow().DateTime);
            (CosmeticController.Guest != null).ShouldBe(today >= new DateTime(2026, 12, 20) && today <= new DateTime(2026, 12, 31), $"{today:d}");
        }
        var dates = days.Distinct().Count();
        (rewarded.Count, shown.Count, claimed.Count).ShouldBe((dates, dates, 3 * dates));
        parties.Check(new DateTime(2028, 1, 1));
    }
}
