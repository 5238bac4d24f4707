using Game.Config;

namespace Game.LiveOps;

/// <summary>Holds the day's quest: a few tasks, each with a reward, and new ones tomorrow.</summary>
public partial class DailyQuestService : Singleton<DailyQuestService>
{
    /// <summary>Since the program was started.</summary>
    public static int songPlayedEachSession;

    public DailyQuestModel? dailyQuest;

    /// <summary>A task was finished since the last game began.</summary>
    public bool isNewCompleted;

    public int reportQuestInOneSession;
    private bool isInit;

    public void Init() => isInit = true;

    public DailyQuestModel? GetDailyQuest()
    {
        if (!isInit) return dailyQuest;
        dailyQuest ??= Load();
        RefreshDailyQuest();
        return dailyQuest;
    }

    /// <summary>The first task that is open; when there is none, the last one, if the day has come that far.</summary>
    public QuestElementModel? GetCurrentQuest()
    {
        if (GetDailyQuest() is not { quest_data: [.., var last] tasks } day) return null;
        return tasks.Find(static task => task.status == DailyQuestStatus.Running) ?? (day.currentLevelQuest >= last.level ? last : null);
    }

    /// <summary>Counts toward the current task what a game reached. One game finishes so many tasks and no more.</summary>
    /// <param name="newSession">The report begins a game's count anew.</param>
    public void ReportDailyQuest(IReadOnlyList<ReportQuestModel>? questReport, bool newSession)
    {
        if (questReport is not { Count: > 0 }) return;
        if (newSession) reportQuestInOneSession = 0;
        else if (reportQuestInOneSession >= (ConfigManager.Instance.configs?.limmitReportQuestInOneSession ?? 1)) return;

        if (GetCurrentQuest() is not { status: DailyQuestStatus.Running, Row: { } row } task) return;
        foreach (var report in questReport)
        {
            if (report.param != row.GetQuestType()) continue;
            if (task.SetValueData(report.value)) Progressed(task);
            return;
        }
    }

    /// <summary>The player takes a finished task's reward; false when there is none to take.</summary>
    public bool OnClaim(int questId)
    {
        if (GetDailyQuest()?.quest_data.Find(task => task.id == questId) is not { status: DailyQuestStatus.Finished } task) return false;
        task.status = DailyQuestStatus.Claimed;
        claims.Add(Now, questId);
        ForceSave();
        return true;
    }

    public int GetRubyReward(int questId) => RowOfToday(questId)?.rubyReward ?? 0;

    public int GetExpReward(int questId) => RowOfToday(questId)?.expReward ?? 0;

    public DailyQuestStatus GetQuestStatus() => GetDailyQuest()?.status ?? DailyQuestStatus.Running;

    /// <summary>A game begins.</summary>
    public void ResetSession()
    {
        isNewCompleted = false;
        reportQuestInOneSession = 0;
    }

    private ConfigDailyQuestItem? RowOfToday(int questId) => GetDailyQuest()?.quest_data.Find(task => task.id == questId)?.Row;

    private void Progressed(QuestElementModel task)
    {
        dailyQuest!.ReloadStatus();
        ForceSave();
        if (task.status == DailyQuestStatus.Running) return;
        isNewCompleted = true;
        reportQuestInOneSession++;
    }
}
