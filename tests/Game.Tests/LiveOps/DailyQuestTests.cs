using Game.Config;
using Game.Core;
using Game.LiveOps;
using Game.Tests.Profile;

namespace Game.Tests.LiveOps;

public sealed class DailyQuestTests : ProfileTest
{
    private readonly DailyQuestService quests = new();

    public DailyQuestTests()
    {
        FileUtilities.DeleteFile("QuestService");
        Config.configDailyQuest = ShippedConfiguration.Table<ConfigDailyQuest>("ConfigDailyQuest");
        quests.Init();
    }

    [Fact]
    public void A_task_finishes_with_its_goal_and_opens_the_next()
    {
        var day = quests.GetDailyQuest()!;
        day.quest_data.Select(task => task.status).ShouldBe([DailyQuestStatus.Running, DailyQuestStatus.Lock, DailyQuestStatus.Lock]);
        quests.OnClaim(day.quest_data[0].id).ShouldBeFalse();
        Finish(day.quest_data[0]);
        // One game finishes one task.
        Report(day.quest_data[1], false);
        day.quest_data.Select(task => task.status).ShouldBe([DailyQuestStatus.Finished, DailyQuestStatus.Running, DailyQuestStatus.Lock]);
        (quests.OnClaim(day.quest_data[0].id), quests.OnClaim(day.quest_data[0].id)).ShouldBe((true, false));
    }

    [Fact]
    public void For_thirty_days_each_task_is_rewarded_once_whatever_the_clock_does()
    {
        var claimed = new HashSet<(DateTime, int)>();
        foreach (var at in Enumerable.Range(0, 15).Concat([380, 3, 45]).Concat(Enumerable.Range(10, 20)))
        {
            Device.Ahead = TimeSpan.FromDays(353 + at);
            for (var task = quests.GetCurrentQuest(); task is { status: DailyQuestStatus.Running }; task = quests.GetCurrentQuest()) Finish(task);
            foreach (var task in quests.GetDailyQuest()!.quest_data)
                if (quests.OnClaim(task.id)) claimed.Add((Device.GetLocalNow().Date, task.id)).ShouldBeTrue();
            quests.GetDailyQuest()!.IsClaimedAllQuest.ShouldBeTrue();
        }
        claimed.Count.ShouldBe(3 * 32);
    }

    private void Finish(QuestElementModel task) => Report(task, true);

    private void Report(QuestElementModel task, bool isNewGame) =>
        quests.ReportDailyQuest([new ReportQuestModel(task.Row!.GetQuestType(), task.Row.paramValue)], isNewGame);
}
