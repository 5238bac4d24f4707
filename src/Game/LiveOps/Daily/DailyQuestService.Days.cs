using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.LiveOps;

// Which tasks a day has, and where they are kept.
public partial class DailyQuestService
{
    private const string FileName = "QuestService", DayCount = "quest_day_count";

    private static readonly TakenDates claims = new("quest_claims");
    private static readonly string[] days = ["MONDAY", "TUESDAY", "WEDNESDAY", "THURSDAY", "FRIDAY", "SATURDAY", "SUNDAY"];

    /// <summary>The tasks follow one another, whatever the day of the week.</summary>
    public static bool IsActiveABTestSong =>
        ABTestManager.IsIn(ABName.AB_DAILY_QUEST_SONG) || ConfigManager.Instance.configsFrb is { globalConfig.enable_questsongs: true };

    private static DateTime Now => GlobalService.Instance.GetTimeLocal();

    private static string GroupOfToday => IsActiveABTestSong ? GroupOf(Preferences.GetInt(DayCount)) : Now.DayOfWeek.ToString().ToUpperInvariant();

    /// <summary>For developers: today's tasks from the start.</summary>
    public void GMResetDailyQuest() => SetNewData(CreateDailyQuestModel());

    /// <summary>For developers: the next day's tasks.</summary>
    public void NextDayQuestSong()
    {
        Preferences.CountUp(DayCount);
        SetNewData(CreateDailyQuestModel());
    }

    public void SetNewData(DailyQuestModel model)
    {
        dailyQuest = model;
        ForceSave();
    }

    public void ForceSave()
    {
        if (isInit) GenericSaveLoad.SaveTextToFile(JsonMapper.Write(dailyQuest), FileName);
    }

    internal static string GroupOf(int dayCount) => days[Math.Max(0, dayCount % days.Length)];

    private DailyQuestModel Load()
    {
        if (FileUtilities.IsFileExist(FileName) && GenericSaveLoad.LoadObjectFromFile<DailyQuestModel>(FileName) is { } saved) return saved;
        return CreateDailyQuestModel();
    }

    /// <summary>Another date has other tasks, and so has a table that changed.</summary>
    private void RefreshDailyQuest()
    {
        var isToday = new DateTime(dailyQuest!.time_start).Date == Now.Date;
        if (isToday && dailyQuest.day_of_week == GroupOfToday && dailyQuest.quest_data.Count > 0 && dailyQuest.quest_data.TrueForAll(static task => task.Row != null)) return;
        if (!isToday && IsActiveABTestSong) Preferences.CountUp(DayCount);
        var next = CreateDailyQuestModel();
        if (next.quest_data.Count > 0) SetNewData(next);
    }

    private static DailyQuestModel CreateDailyQuestModel()
    {
        var group = GroupOfToday;
        var day = new DailyQuestModel { day_of_week = group, time_start = Now.Ticks };
        foreach (var row in ConfigManager.Instance.configDailyQuest?.GetQuestsByDay(group) ?? [])
        {
            day.quest_data.Add(new QuestElementModel
            {
                id = row.id,
                level = row.levelUnlock,
                status = claims.Has(Now, row.id) ? DailyQuestStatus.Claimed : row.levelUnlock > 0 ? DailyQuestStatus.Lock : DailyQuestStatus.Running,
            });
        }
        foreach (var task in day.quest_data)
            if (task.status == DailyQuestStatus.Claimed) day.ReloadStatus();
        return day;
    }
}
