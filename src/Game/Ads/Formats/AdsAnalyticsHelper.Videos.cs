using Game.Analytics;
using Game.App;
using Game.Profile;
using Stage.Storage;

namespace Game.Ads;

// Rewarded videos.
public static partial class AdsAnalyticsHelper
{
    private const int NumberedShows = 5;

    private static readonly int[] lisVideoAdsCache = [2, 3, 5, 10, 15, 20, 30];

    public static void RewardAds_Request(string adsId) => Plain("VideoAds_Request", adsId, "ads_request_start");

    public static void RewardAds_LoadSuccess(string adsId, AdsEvent evt) => Plain("VideoAds_Request_Success", adsId, "ads_request_finish", evt.placementId, evt.responseTime);

    public static void RewardAds_LoadFailed(string adsId, AdsEvent evt) => Plain("VideoAds_Request_Failed", adsId, "ads_request_failed", "", evt.responseTime);

    public static void RewardAds_ShowReady(string adsId, AdsEvent evt) => Plain("videoads_show_ready", adsId, "ads_show_ready", evt.placementId);

    public static void RewardAds_ShowNotReady(AdsEvent evt)
    {
        Video("videoads_show_notready", "", evt, "ads_show_notready");
        GlobalService.Instance.rewardedSongData = null;
    }

    public static void RewardAds_Open(string adsId, AdsEvent evt)
    {
        Video("videoads_show", adsId, evt, "ads_show");
        if (SceneManager.Instance.sceneLocation == SceneLocationForAnalytics.revive && Preferences.CountUp("videoads_show_revive") == 3) Milestone("videoads_show_revive_min2");
        if (Preferences.GetInt("accumulate_count_videoads_show") < NumberedShows)
            Plain("videoads_show_" + Preferences.CountUp("accumulate_count_videoads_show"), adsId, "ads_show", evt.placementId);
        LogActionService.Instance.LogVideoReward();
        CountShow();
        FireEventCountImpTotal(isReward: true);
    }

    public static void RewardAds_InAdsClick(string adsId, AdsEvent evt)
    {
        Video("videoads_click", adsId, evt, "ads_inads_click");
        AnalyticsHelper.LogEventWithNumber("videoads_click", "pref_videoads_inad_click", [4, 2], "from", evt.placementId, "adsid", adsId);
    }

    public static void RewardAds_Reward(string adsId, AdsEvent evt) => Video("videoads_finish", adsId, evt, "ads_finish");

    public static void RewardAds_ShowFail(string adsId, AdsEvent evt)
    {
        Video("videoads_show_failed", adsId, evt, "ads_error");
        GlobalService.Instance.rewardedSongData = null;
    }

    public static void RewardAds_Close(string adsId, AdsEvent evt)
    {
        Plain("VideoAds_Cancel", adsId, "ads_closed", evt.placementId);
        GlobalService.Instance.rewardedSongData = null;
    }

    private static void CountShow()
    {
        var shown = Preferences.CountUp("INC_VIDEO_ADS");
        if (lisVideoAdsCache.Contains(shown)) Reports.LogNormalAnalytic("Video_Ads_" + shown);
        if (shown is 5 or 10 or 15) Reports.LogAFAnalytic("Video_Ads_" + shown, "af_quantity", shown.ToString());
        Reports.AddFirebaseUserProperties("RAd", shown.ToString());
        Reports.LogAFAnalytic("af_video_reward_ads_seen", "af_quantity", shown.ToString());
    }

    private static void Plain(string name, string adsId, string status, string placement = "", float? duration = null)
    {
        Reports.LogNormalAnalyticMultipleKeyValue(name, "duration", duration, "from", placement.Length > 0 ? placement : null, "adsid", adsId);
        Attribute(Videos, adsId, status);
    }

    /// <summary>A step with its number, the song and the reward.</summary>
    private static void Video(string name, string adsId, AdsEvent evt, string status)
    {
        Log(name, [.. Place, .. SongOf(true), ("song_session_id", GetSongSessionId(false)), ("reward", AdHelper.Instance.CurrentVideoAdReward), ("from", evt.placementId), ("adsid", adsId)]);
        Attribute(Videos, adsId, status);
    }
}
