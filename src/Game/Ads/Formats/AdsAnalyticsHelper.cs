using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Profile;
using Game.Services;
using Stage.Storage;

namespace Game.Ads;

/// <summary>Reports each step in the life of an ad: asked for, loaded, shown, tapped, closed.</summary>
/// <remarks>
/// The running game calls none of it, since the services kit reports the same. Each step is told to analytics, most of them with
/// their number, and to the attribution service. Interstitials are below, rewarded videos in .Videos.cs, banners in .Banners.cs.
/// </remarks>
public static partial class AdsAnalyticsHelper
{
    private const string Interstitials = "af_interstitial_ads", Videos = "af_video_reward_ads";

    private static readonly int[] begunThatCount = [10, 20, 30, 50, 75, 100];

    private static AnalyticsHelper Reports => AnalyticsHelper.Instance;

    /// <summary>The play of a song that an ad belongs to; empty when there is none.</summary>
    public static string GetSongSessionId(bool canGetPrevious)
    {
        var game = GlobalService.Instance;
        return game.CurrentSessionSongPlay?.GUID ?? (canGetPrevious ? game.PreviousSessionSongPlay?.GUID : null) ?? "";
    }

    public static void Inter_Request(string adsId, AdsEvent evt)
    {
        Attribute(Interstitials, adsId, "ads_request");
        Log("fullads_request", [.. Place, ("From", adsId), ("Retry_Count", evt.retryCount)]);
    }

    public static void Inter_LoadSuccess(string adsId, AdsEvent evt)
    {
        Log("fullads_request_success", [.. Place, ("From", adsId), ("Response_Time", evt.responseTime), ("Retry_Count", evt.retryCount)]);
        Attribute(Interstitials, adsId, "ads_request_success");
    }

    public static void Inter_LoadFailed(string adsId, AdsEvent evt) =>
        Log("fullads_request_failed", [.. Place, ("From", adsId), ("Response_Time", evt.responseTime), ("Retry_Count", evt.retryCount)]);

    public static void Inter_ShowReady(string adsId) => Log("fullads_show_ready", [.. Place, .. SongOf(false)]);

    public static void Inter_ShowNotReady() => Log("fullads_show_notready", [.. Place, .. SongOf(false), ("song_session_id", GetSongSessionId(true))]);

    public static void Inter_Open(string adsId)
    {
        CountAds();
        LogActionService.Instance.LogUserShowFullScreenAds();
        Log("fullads_show", [.. Place, .. SongOf(false), ("song_session_id", GetSongSessionId(true)), ("From", adsId)]);
        Attribute(Interstitials, adsId, "ads_show");
        FireEventCountImpTotal(isReward: false);
    }

    /// <summary>It was seen.</summary>
    public static void Inter_ShowSuccess(string adsId)
    {
        var seen = Preferences.CountUp("INC_FULL_ADS").ToString();
        Reports.AddFirebaseUserProperties("FAd", seen);
        Reports.LogAFAnalytic("af_interstitial_ads_seen", "af_quantity", seen);
        Log("fullads_finish", [.. Place, .. SongOf(false), ("From", adsId)]);
        Attribute(Interstitials, adsId, "ads_finish");
    }

    public static void Inter_ShowFailed(string adsId, AdsEvent evt)
    {
        Log("fullads_show_failed", [.. Place, .. SongOf(false), ("song_session_id", GetSongSessionId(true)), ("error_code", evt.errorCode), ("From", adsId)]);
        Attribute(Interstitials, adsId, "ads_show_fail");
    }

    public static void Inter_ShowExpired(string adsId)
    {
        Reports.LogNormalAnalytic("FullAds_Show_Expired", "From", adsId);
        Attribute(Interstitials, adsId, "ads_show_expired");
    }

    public static void Inter_Click(string adsId)
    {
        LogActionService.Instance.LogUserClickAdsInstead();
        Log("fullads_click", [.. Place, .. SongOf(false), ("From", adsId)]);
        Attribute(Interstitials, adsId, "ads_click");
        AnalyticsHelper.LogEventWithNumber("fullads_click", "pref_fullads_click_counter", [1, 2], "From", adsId);
    }

    private static (string, object?)[] Place => [("connection", Reports.OnlineStatus()), ("location", SceneManager.Instance.sceneLocation.ToString())];

    private static (string, object?)[] SongOf(bool isVideo)
    {
        var song = (isVideo ? GlobalService.Instance.rewardedSongData : null) ?? GlobalService.Instance.CurrentSongPlay;
        return [("song_trove_id", ""), ("song_name", song?.songName ?? ""), ("song_unlock_type", AnalyticsHelper.ConvertSongUnlockType(song))];
    }

    /// <summary>Counts interstitials that began, and tells the attribution service of some.</summary>
    private static void CountAds()
    {
        var begun = Preferences.CountUp("COUNTADS");
        if (begunThatCount.Contains(begun)) Milestone("Interstitial_Ads_" + begun);
        if (begun is 3 or 4) Milestone("full_ads_show_min_" + (begun - 1));
    }

    /// <summary>Shows of either kind, over all runs.</summary>
    private static void FireEventCountImpTotal(bool isReward) =>
        Reports.LogNormalAnalytic(isReward ? "imp_rw" : "imp_is", "quantity", Preferences.CountUp(isReward ? "event_count_imp_total_rw" : "event_count_imp_total_is").ToString());

    private static void Milestone(string name) => OutsideServices.Attribution.SendEvent(name, new Dictionary<string, string>());

    private static void Log(string name, params ReadOnlySpan<(string Key, object? Value)> values)
    {
        var parameters = new Dictionary<string, object?>();
        foreach (var (key, value) in values) parameters[key] = value;
        Reports.LogEventWithAccummulatedUpdate(name, parameters);
    }

    private static void Attribute(string category, string adsId, string status) => Reports.LogAFAnalyticDic(category, new Dictionary<string, string>
    {
        ["af_country"] = GeoLocationManager.GetCountryCode(), ["af_content"] = adsId == AdsV2.AD_ID ? "ironsrc" : adsId.ToLowerInvariant(), ["af_status"] = status,
    });
}
