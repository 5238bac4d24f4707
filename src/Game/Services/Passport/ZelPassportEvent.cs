using System.Globalization;
using Stage.Storage;

namespace Game.Services;

/// <summary>The passport's own events of the app's life, for the event gateway and the backend's analytics where they are services.</summary>
public static class ZelPassportEvent
{
    private const string FIRST_OPEN_KEY = "FIRST_OPEN_KEY", PauseKey = "zel_pause_ms", SessionKey = "zel_last_session_id";

    private static readonly string _sessionId = DateTimeOffset.UtcNow.ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture);

    private static long Microseconds => (DateTime.UtcNow - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMicrosecond;

    /// <summary>Once an install.</summary>
    public static void FirstOpenEvent()
    {
        if (Preferences.Has(FIRST_OPEN_KEY))
            return;
        LogEvent("first_time_open", Common(_sessionId, Microseconds));
        Preferences.SetText(FIRST_OPEN_KEY, "FIRST_OPEN");
    }

    public static void OpenAppEvent() => LogEvent("app_open", Common(_sessionId, Microseconds));

    /// <summary>Tells when the run before was last left.</summary>
    public static void CloseAppForLastSessionEvent()
    {
        var session = Preferences.GetText(SessionKey);
        if (session != _sessionId && long.TryParse(Preferences.GetText(PauseKey), CultureInfo.InvariantCulture, out var paused))
            LogEvent("app_close", Common(session, paused));
    }

    public static void PauseApp()
    {
        Preferences.SetText(PauseKey, Microseconds.ToString(CultureInfo.InvariantCulture));
        Preferences.SetText(SessionKey, _sessionId);
    }

    public static void LoginEvent() => LogEvent("login_social", Common(_sessionId, Microseconds));

    public static void LogoutEvent() => LogEvent("logout_social", Common(_sessionId, Microseconds));

    public static void LogEvent(string eventName, Dictionary<string, object>? parameters = null)
    {
        var name = eventName.Replace(' ', '_').Replace('-', '_');
        if (parameters == null)
        {
            ZelSDK.GetService<IFirebaseAnalytics>()?.LogEvent(name);
            return;
        }
        ZelSDK.GetService<IEventGateway>()?.LogEvent(name, parameters);
        ZelSDK.GetService<IFirebaseAnalytics>()?.LogEvent(name, parameters);
    }

    private static Dictionary<string, object> Common(string session, long time) =>
        new() { ["session_id"] = session, ["timestamp_micros"] = time, ["event_id"] = Guid.NewGuid().ToString() };
}
