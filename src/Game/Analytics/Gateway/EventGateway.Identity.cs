using Game.Services;
using Stage.Storage;

namespace Game.Analytics;

// The life of the app, and who uses it.
public partial class EventGateway
{
    private const string FIRST_OPEN_KEY = "FIRST_OPEN_KEY", PauseKey = "zel_pause_ms", SessionKey = "zel_last_session_id";

    private static readonly string sessionId = DateTimeOffset.UtcNow.ToUnixTimeSeconds().ToString();

    /// <summary>Once an install.</summary>
    public void LogAppFirstOpen()
    {
        if (!Preferences.Has(FIRST_OPEN_KEY) && LogIdentity("first_time_open")) Preferences.SetText(FIRST_OPEN_KEY, "FIRST_OPEN");
    }

    public void LogAppOpen() => LogIdentity("app_open");

    /// <summary>When the run before was last left.</summary>
    public void LogAppClose()
    {
        var session = Preferences.GetText(SessionKey);
        if (session != sessionId && long.TryParse(Preferences.GetText(PauseKey), out var paused)) LogIdentity("app_close", session, paused);
    }

    public void LogUserLogin() => LogIdentity("login_social");

    public void LogUserLogout() => LogIdentity("logout_social");

    public void PauseApp()
    {
        Preferences.SetText(PauseKey, Microseconds);
        Preferences.SetText(SessionKey, sessionId);
    }

    private static bool LogIdentity(string name, string? session = null, long? time = null)
    {
        if (ZelSDK.GetService<IZelPassport>() is not { } passport) return false;
        Dispatch(name, new Dictionary<string, object>
        {
            ["ep_session_id"] = session ?? sessionId, ["ep_timestamp_micros"] = time ?? long.Parse(Microseconds),
            ["ep_idfv"] = passport.IDFV, ["ep_idfa"] = passport.IDFA, ["ep_android_id"] = passport.ANDROID_ID, ["ep_gaid"] = passport.GAID,
            ["ep_appsflyer_id"] = OutsideServices.Attribution.InstallId, ["ep_ip_address"] = passport.IPADDRESS, ["ep_country"] = passport.COUNTRY,
        });
        return true;
    }
}
