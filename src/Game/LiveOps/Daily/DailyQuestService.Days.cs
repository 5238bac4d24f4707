using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.LiveOps;

// Which tasks a day has, and where they are kept.
public partial class DailyQuestService
{
    private const string FileName = "QuestService", DayCount = "quest_day_count", Claims = "quest_claims";

    /// <summary>Enough for a clock that is moved by a month and back.</summary>
    private const int RememberedClaims = 400;

    private static readonly string[] days = ["MONDAY", "TUESDAY", "WEDNESDAY", "THURSDAY", "FRIDAY", "SATURDAY", "SUNDAY"];

    /// <summary>The tasks follow one another, whatever the day of the week.</summary>
    public static bool IsActiveABTestSong =>
        ABTestManager.IsIn(ABName.AB_DAILY_QUEST_SONG) || ConfigManager.Instance.configsFrb is { globalConfig.enable_questsongs: true };

    private static DateTime Now => GlobalService.Instance.GetTimeLocal();

    private static string GroupOfToday => IsActiveABTestSong ? GroupOf(Preferences.GetInt(DayCount)) : Now.DayOfWeek.ToString().ToUpperInvariant();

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

    /// <summary>Forgets what is in memory, as a new run does.</summary>
    internal void Forget() => (dailyQuest, isInit) = (null, false);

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
        var claimed = ClaimsOfToday();
        var day = new DailyQuestModel { day_of_week = group, time_start = Now.Ticks };
        foreach (var row in ConfigManager.Instance.configDailyQuest?.GetQuestsByDay(group) ?? [])
        {
            day.quest_data.Add(new QuestElementModel
            {
                id = row.id,
                level = row.levelUnlock,
                status = claimed.Contains(row.id) ? DailyQuestStatus.Claimed : row.levelUnlock > 0 ? DailyQuestStatus.Lock : DailyQuestStatus.Running,
            });
        }
        foreach (var _ in claimed) day.ReloadStatus();
        return day;
    }

    // A clock that is moved forward and back brings the same day again, but not its rewards.
    private static void RememberClaim(int questId)
    {
        var all = Preferences.GetText(Claims).Split(' ', StringSplitOptions.RemoveEmptyEntries).Append($"{Today}:{questId}");
        Preferences.SetText(Claims, string.Join(' ', all.TakeLast(RememberedClaims)));
    }

    private static HashSet<int> ClaimsOfToday() => [.. Preferences.GetText(Claims).Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .Where(static claim => claim.StartsWith(Today + ":", StringComparison.Ordinal)).Select(static claim => int.Parse(claim[(claim.IndexOf(':') + 1)..]))];

    private static string Today => Now.ToString("yyyyMMdd", System.Globalization.CultureInfo.InvariantCulture);
}
