using System.Text.Json;
using Game.Analytics;
using Game.App;
using Game.Profile;
using Game.Ui.Menu;
using Stage.Storage;

namespace Game.LiveOps;

/// <summary>Does what a tapped notification or a link asks for: at once, or as soon as the game can.</summary>
public static class NotificationDeepLink
{
    private const string OpenedWith = "Notification";

    /// <summary>The one that waits.</summary>
    private static IAction? deepLinkAction;

    private static bool isNotiAction;

    /// <summary>The start is over; actions run at once.</summary>
    public static bool isRunning { get; private set; }

    /// <summary>The notification handled last, for analytics.</summary>
    public static string notificationID { get; private set; } = "";

    /// <summary>A notification that opened the game decides its first screen.</summary>
    public static void Start()
    {
        (deepLinkAction, isNotiAction, isRunning) = (null, false, false);
        if (Settings.Get(OpenedWith) is { Length: > 0 } json) ProcessNotificationJsonData(json, ActionFrom.LOCAL_NOTIFICATION);
        FirstScreen.Claim(static () =>
        {
            Async.Call(Activate, 0);
            return CheckPlaySong() || CheckStartupScene();
        });
        PopupSessionController.Visited -= RunAndClearDeeplinkAction;
        PopupSessionController.Visited += RunAndClearDeeplinkAction;
    }

    public static bool HasDeepLinkAction() => deepLinkAction != null;

    public static void Activate() => isRunning = true;

    public static bool IsInMiddleOfGame() => SceneManager.Instance.CurrentScene is Scenes.GamePlay or Scenes.GamePlayOnline;

    /// <param name="json">The notification's record.</param>
    public static void ProcessNotificationJsonData(string json, string actionFrom)
    {
        if (HasDeepLinkAction()) return;
        try
        {
            if (JsonMapper.Read<ZelNotificationData>(json) is { } record) ProcessNotificationData(record, actionFrom);
        }
        catch (JsonException e)
        {
            LogV2.LogError("[DeepLink] ProcessNotificationData error: " + e.Message);
        }
    }

    public static void ProcessNotificationData(ZelNotificationData record, string actionFrom)
    {
        notificationID = record.notification_id;
        AnalyticsHelper.Instance.LogNormalAnalytic("PN_click", "from", notificationID);
        if (record.action_data.Length == 0) CommunicationEventTracking.LogLnOpen(notificationID, "home");
        else HandleActionSystemData(record.action_data, true, actionFrom);
    }

    public static void ProcessDeeplinkAction(string json)
    {
        if (!HasDeepLinkAction()) HandleActionSystemData(json, false, ActionFrom.DEEPLINK);
    }

    public static void HandleActionSystemData(string json, bool fromNoti, string actionFrom)
    {
        if (ActionSystem.GenerateAction(json, actionFrom) is not { } action) return;
        if (!isRunning) (deepLinkAction, isNotiAction) = (action, fromNoti);
        else if (!IsInMiddleOfGame()) Run(action, fromNoti);
        else if (fromNoti) CommunicationEventTracking.LogLnOpen(notificationID, "action_fail_ap");
    }

    /// <summary>Plays the song that waits; one that is not there is forgotten.</summary>
    public static bool CheckPlaySong()
    {
        if (deepLinkAction is not APlaySong song) return false;
        if (!song.IsParamValid())
        {
            (deepLinkAction, isNotiAction) = (null, false);
            return false;
        }
        GlobalService.Instance.CurrentSongPlayType = "notisong";
        RunAndClearDeeplinkAction();
        return true;
    }

    public static bool CheckStartupScene()
    {
        if (deepLinkAction is not ANavigate place || !place.CheckParam()) return false;
        RunAndClearDeeplinkAction();
        return true;
    }

    public static void RunAndClearDeeplinkAction()
    {
        if (deepLinkAction is not { } action) return;
        var fromNoti = isNotiAction;
        (deepLinkAction, isNotiAction) = (null, false);
        Run(action, fromNoti);
    }

    private static void Run(IAction action, bool fromNoti)
    {
        if (!fromNoti) action.Run(null, null);
        else action.Run(() => CommunicationEventTracking.LogLnOpen(notificationID, action.GetDescription()), static () => CommunicationEventTracking.LogLnOpen(notificationID, "action_fail"));
    }
}
