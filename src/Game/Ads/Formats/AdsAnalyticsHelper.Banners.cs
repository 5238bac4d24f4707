using Stage.Frame;

namespace Game.Ads;

// Banners.
public static partial class AdsAnalyticsHelper
{
    private const double BetweenReports = 1;

    private static double lastReady = double.NegativeInfinity, lastShow = double.NegativeInfinity;

    public static void BannerAd_Request(string id, AdsEvent evt) => Banner("bannerads_request", "adsid", id, "retry_count", evt.retryCount);

    public static void BannerAd_Request_Success(string id, AdsEvent evt) => Banner("bannerads_request_success", "From", id, "Retry_Count", evt.retryCount, "Response_Time", evt.responseTime);

    public static void BannerAd_Request_Failed(string id, AdsEvent evt) => Banner("bannerads_request_failed", "adsid", id, "retry_count", evt.retryCount, "response_time", evt.responseTime);

    /// <summary>At most once a second.</summary>
    public static void BannerAd_Ready(string id)
    {
        if (IsDue(ref lastReady)) Banner("bannerads_ready", "adsid", id);
    }

    public static void BannerAd_Not_Ready(string id) => Banner("bannerads_not_ready", "adsid", id);

    /// <inheritdoc cref="BannerAd_Ready"/>
    public static void BannerAd_Show(string id)
    {
        if (IsDue(ref lastShow)) Banner("bannerads_show", "adsid", id);
    }

    public static void BannerAd_Click(string id) => Banner("bannerads_click", "adsid", id);

    private static bool IsDue(ref double last)
    {
        if (Time.RealNow - last <= BetweenReports) return false;
        last = Time.RealNow;
        return true;
    }

    private static void Banner(string name, params object?[] values) => Reports.LogNormalAnalyticMultipleKeyValue(name, values);
}
