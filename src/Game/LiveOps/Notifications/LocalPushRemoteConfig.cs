using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Nodes;
using Stage.Storage;

namespace Game.LiveOps;

/// <summary>
/// Plans reminders whenever the player turns away from the game, and takes them back when he returns. A desktop has nobody to
/// remind him while the game is closed: what fell due in the meantime greets him in the menu.
/// </summary>
public sealed class LocalPushRemoteConfig : Component
{
    private const string NextId = "PREF_CLONE_NOTIFICATION_ID", Planned = "planned_notifications";
    private const int FirstId = -2;

    private readonly List<ZelNotificationData> localPushDataList = [];

    /// <summary>What was planned when the player last left.</summary>
    public List<ZelNotificationData> matchedPushes { get; private set; } = [];

    private static DateTimeOffset Now => GlobalService.Instance.Device.GetLocalNow();

    public static void Start()
    {
        if (SceneTree.Find<LocalPushRemoteConfig>() == null) SceneTree.KeptScene.Add(nameof(LocalPushRemoteConfig)).Add<LocalPushRemoteConfig>();
    }

    /// <summary>Loads the campaigns or, in their place, the one that a developer tries.</summary>
    public void Initialize()
    {
        var remote = ConfigManager.Instance.configsFrb;
        if (Preferences.GetText(LiveTests.Reminder) is { Length: > 0 } tried) Add(tried);
        else CSConfigDownloader.DownloadConfig(LiveTests.UsesTestReminders ? remote?.LOCAL_NOTI_Test : remote?.LOCAL_NOTI, Add);
    }

    /// <summary>Plans all reminders anew, from this moment on.</summary>
    public void Schedule()
    {
        Preferences.SetInt(NextId, FirstId);
        matchedPushes = [.. LocalPushManager.toPushList, .. localPushDataList.Where(IsMet).SelectMany(static campaign =>
            NotificationTimes.Of(campaign, Now, GlobalService.Instance.Device.LocalTimeZone).Select(time => campaign.At(time, TakeId())))];
        var planned = matchedPushes.FindAll(static copy => copy.fireTime > Now.DateTime);
        foreach (var copy in planned) Note(copy);
        Preferences.SetText(Planned, JsonMapper.Write(planned.ConvertAll(static copy => new PlannedReminder { time = copy.fireTime!.Value, reminder = copy })));
    }

    /// <summary>Takes the plan back.</summary>
    /// <returns>The last reminder that fell due, if any.</returns>
    public static ZelNotificationData? UnscheduleAll()
    {
        var due = JsonMapper.ReadOr<List<PlannedReminder>>(Preferences.GetText(Planned), static () => []).FindAll(static it => it.time <= Now.DateTime);
        Preferences.SetText(Planned, "");
        Preferences.SetInt(NextId, FirstId);
        return due.MaxBy(static it => it.time)?.reminder;
    }

    protected override void Created()
    {
        Initialize();
        PopupSessionController.Visited += Greet;
    }

    protected override void Destroyed() => PopupSessionController.Visited -= Greet;

    protected override void Noticed(AppNotice notice)
    {
        if (notice is AppNotice.Paused or AppNotice.Quitting) Schedule();
        else if (notice == AppNotice.Resumed)
        {
            LocalPushManager.toPushList.Clear();
            Greet();
        }
    }

    private bool Add(string text)
    {
        if (JsonMapper.ReadOr<ZelNotificationData?>(text, static () => null) is { } campaign)
        {
            localPushDataList.Add(campaign);
            return true;
        }
        LogV2.LogError("[LocalPushRemoteConfig] ParseConfigToList error: " + text);
        return false;
    }

    private static void Greet()
    {
        // Whoever is busy needs no reminder.
        if (UnscheduleAll() is { } reminder && !NotificationDeepLink.IsInMiddleOfGame() && !ABTestManager.Instance.IsInKidMode && !SV_Root.Instance.HavePopupOrScreen())
            ReminderPopup.Show(reminder);
    }

    private static bool IsMet(ZelNotificationData campaign)
    {
        if (campaign.requirePassTutorial && !PlayerDataService.Instance.isTutorialDone) return false;
        var end = NotificationTimes.Read(campaign.endTimeStr, GlobalService.Instance.Device.LocalTimeZone);
        return (end == null || Now < end) && LocalCondition.HasBegun(campaign.conditionBegin) && !LocalCondition.HasEnded(campaign.conditionEnd);
    }

    private static int TakeId()
    {
        var id = Preferences.GetInt(NextId, FirstId);
        Preferences.SetInt(NextId, id - 1);
        return id;
    }

    private static void Note(ZelNotificationData copy)
    {
        if (string.IsNullOrWhiteSpace(copy.notification_id)) return;
        var due = new DateTimeOffset(copy.fireTime!.Value, Now.Offset).ToUnixTimeMilliseconds();
        SQLiteTableLocalNotification.InsertOrUpdateIfExist(new LocalNotificationEntity(copy.notification_id, copy.id, due, Now.ToUnixTimeMilliseconds(), 0, false));
    }
}
