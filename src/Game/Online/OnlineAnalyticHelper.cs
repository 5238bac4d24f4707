using System.Globalization;
using Game.Analytics;
using Stage.Device;
using Stage.Frame;
using Stage.Nodes;

namespace Game.Online;

/// <summary>Reports the battles: what players do in them, how long they wait, and what goes wrong. One of it listens for lost connections.</summary>
public sealed partial class OnlineAnalyticHelper : ClientHandler
{
    /// <summary>The visits of the battle menu that are reported with their number.</summary>
    public static readonly int[] LOG_ONLINEMODE_CLICK_LIST = [1];

    /// <summary>The same for songs that begin in battles.</summary>
    public static readonly int[] LOG_ONLINEMODE_SONGSTART_LIST = [7, 9, 10, 14];

    private static double startTime;

    /// <summary>How something ended.</summary>
    public enum STATE_EVENT { successful, fail, exit }

    /// <summary>Where in the battles the player is.</summary>
    public enum LOCATION
    {
        login_qm, login_cm, in_room_qm, in_room_cm, create_room_cm, join_room_cm, join_room_qm, actionphase, loading_song, room_list, result,
    }

    public static LOCATION location { get; private set; }

    public static bool HasInternet => Reachability.IsOnline;

    private static string Waited => ((float)(Time.RealNow - startTime)).ToString(CultureInfo.InvariantCulture);

    /// <summary>Hears of lost connections for as long as the game runs.</summary>
    public static void Start() => SceneTree.KeptScene.Add(nameof(OnlineAnalyticHelper)).Add<OnlineAnalyticHelper>();

    public static void SetCurrentLocation(LOCATION loc) => location = loc;

    /// <summary>From now on counts what the reports below call the time.</summary>
    public static void SetTimer() => startTime = Time.RealNow;

    public static void LogWaitingTime() => LogEventOnlineNormal(ONLINEMODE_WAITING_TIME, [TIME, Waited]);

    public static void LogServerKick() => LogEventOnlineNormal(ONLINEMODE_SERVER_KICK, [TIME, Waited]);

    public static void LogChangeScene() => LogEventOnlineNormal(ONLINEMODE_CHANGE_SCENE, [TIME, Waited]);

    public static void LogEventOnlineWithType(string eventName, bool isCustomMatch) => LogEventOnlineNormal(eventName, [TYPEMODE, TypeOf(isCustomMatch)]);

    public static void LogEventOnlineWithResult(string eventName, STATE_EVENT state) => LogEventOnlineNormal(eventName, ["result", state.ToString()]);

    public static void LogEventOnlineBuySong(string eventName, string songID) => LogEventOnlineNormal(eventName, ["songID", songID]);

    public static void LogUnknownError(string reason) => LogEventOnlineNormal(ONLINEMODE_UNKNOWN_ERROR, [REASON, reason]);

    /// <param name="param">A name, its value, the next name and so on.</param>
    public static void LogEventOnlineNormal(string eventName, object?[]? param = null)
    {
        if (param is not { Length: > 0 }) AnalyticsHelper.Instance.LogNormalAnalytic(eventName);
        else AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(eventName, param);
    }

    /// <summary>Counts a song that begins, and reports some of them by their number.</summary>
    public static void CountSongStart(bool isCustomMatch) => AnalyticsHelper.LogEventWithNumber(ONLINEMODE_SONGSTART, PREF_ONLINEMODE_SONGSTART_COUNTER,
        LOG_ONLINEMODE_SONGSTART_LIST, TYPEMODE, TypeOf(isCustomMatch));

    /// <param name="errorCode">Of the connection itself; empty for a request that was refused.</param>
    public static void LogEventOnlineError(ResponseType code, RequestType type, string errorCode, bool hasInternet) => LogEventOnlineNormal(
        code == ResponseType.ServerMaintain || errorCode.Length > 0 ? ONLINEMODE_SERVER_DISCONNECT : ONLINEMODE_ERROR,
        [
            "errorcode", !hasInternet ? "no_internet" : errorCode.Length > 0 ? errorCode : code.ToString().ToLowerInvariant(),
            "typerequest", type.ToString().ToLowerInvariant(),
            "location", location.ToString(),
        ]);

    protected override void OnDisconnected() => CheckInternet(isOnline => LogEventOnlineError(ResponseType.Unknow, currentRequestType, "socket_error", isOnline));

    protected override void OnServerMaintain() => CheckInternet(isOnline => LogEventOnlineError(ResponseType.ServerMaintain, currentRequestType, "", isOnline));

    private static string TypeOf(bool isCustomMatch) => isCustomMatch ? CUSTOMMATCH : QUICKMATCH;
}
