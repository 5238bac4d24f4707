namespace Game.LiveOps;

/// <summary>Holds the day's quest.</summary>
public partial class DailyQuestService : Singleton<DailyQuestService>
{
    /// <summary>Since the program was started.</summary>
    public static int songPlayedEachSession;

    public DailyQuestModel? dailyQuest;

    public DailyQuestModel? GetDailyQuest() => dailyQuest;

    /// <summary>The first task that is open; when there is none, the last one, if the day has come that far.</summary>
    public QuestElementModel? GetCurrentQuest()
    {
        if (GetDailyQuest() is not { quest_data: [.., var last] tasks } day) return null;
        return tasks.Find(static task => task.status == DailyQuestStatus.Running) ?? (day.currentLevelQuest >= last.level ? last : null);
    }
}
