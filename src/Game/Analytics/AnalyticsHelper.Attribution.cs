using System.Globalization;
using Game.Config;
using Game.Profile;
using Game.Services;

namespace Game.Analytics;

// What the services hear that know where players come from.
public partial class AnalyticsHelper
{
    public static readonly IReadOnlyList<int> LOG_CONTINUE_CLICK_LIST = [9, 12];
    public static readonly IReadOnlyList<int> LOG_SONG_START_LIST = [2, 3, 4, 5];
    public static readonly IReadOnlyList<int> LOG_TAB_CLICK_LIST = [5];

    /// <summary>Nothing but a few milestones is told before <see cref="InitAppsFlyer"/>.</summary>
    public bool userAppsFlyer { get; private set; }

    private static bool IsAttributionWanted => ConfigManager.Instance.configsFrb is { ENABLE_APPFLYER: true };

    /// <summary>Starts the attribution service. Where the services kit does that, events need not go there twice.</summary>
    public void InitAppsFlyer()
    {
        OutsideServices.Attribution.Initialize(ConfigManager.Instance.configsFrb?.defaultConfig?.APPSFLYER_DEV_KEY_ANDROID ?? "", isDebug: false);
        OutsideServices.Attribution.Start();
        userAppsFlyer = true;
    }

    /// <summary>The id of this installation at the attribution service, or the device's own where that is not wanted.</summary>
    public string GetAppsFlyerId()
    {
        if (IsAttributionWanted) return OutsideServices.Attribution.InstallId;
        LogV2.LogError("Cannot get AppsFlyer id, use device instead");
        return PlayerDataService.Instance.GetPlayerData().device_id;
    }

    /// <summary>Starts the second tracker, where it is wanted.</summary>
    public void InitializeTapStream() => TapStream.Start();

    public void LogAFAnalytic(string name, string paramKey, string paramValue)
    {
        if (userAppsFlyer) SendToAttribution(name, new Dictionary<string, string> { [paramKey] = paramValue });
    }

    public void LogAFAnalyticDic(string name, IReadOnlyDictionary<string, string>? data)
    {
        if (userAppsFlyer && data != null) SendToAttribution(name, data);
    }

    public void LogAFAnalyticDic(string name, IReadOnlyDictionary<string, object?>? data)
    {
        if (userAppsFlyer && data != null && IsAttributionWanted)
            SendToAttribution(name, data.ToDictionary(static entry => entry.Key, static entry => Convert.ToString(entry.Value, CultureInfo.InvariantCulture) ?? ""));
    }

    public void LogAFAnalyticNotDic(string name)
    {
        if (userAppsFlyer && IsAttributionWanted) SendToAttribution(name, new Dictionary<string, string>());
    }

    /// <summary>Where a new player was won, as the attribution service found out.</summary>
    public void LogNewUserInstallation(string? appsflyerId, string? mediaSource, string? installTime, string? afMessage) =>
        LogNormalAnalyticMultipleKeyValue("new_user_installation", "appsflyer_id", appsflyerId, "media_source", mediaSource,
            "install_time", installTime, "af_message", afMessage);

    /// <summary>For milestones too, which are told whether or not the rest is.</summary>
    private static void SendToAttribution(string name, IReadOnlyDictionary<string, string> data)
    {
        OutsideServices.Attribution.SendEvent(name, data);
        if (IsWrittenDown) LogV2.Log(LogV2Type.EVENT_ANALYTICS, $"LogAFAnalytic:{name}, param->{JsonMapper.Write(data)}");
    }
}
