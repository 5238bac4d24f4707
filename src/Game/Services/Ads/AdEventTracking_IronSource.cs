namespace Game.Services;

/// <summary>Tells analytics what becomes of each video and page that is asked for, and what was paid for the views.</summary>
public static class AdEventTracking_IronSource
{
    private const string Connection = "connection", Location = "location", Mediation = "mediation";

    /// <summary>Starts to listen once the mediation service is there.</summary>
    public static void Register() => ZelGDK.SetCallback_AdapterReady(OnAdapterReady);

    private static void OnAdapterReady(string adapterId)
    {
        if (adapterId != ZelGDK.AdapterID.IRONSOURCE)
            return;
        AddKitListeners();
        var service = OutsideServices.Videos;
        service.InterstitialReady += static () => ZelGDK.Analytics.LogEvent("fullads_request_success");
        service.InterstitialLoadFailed += static _ => LogAdEvent("fullads_request_failed");
        service.Reported += OnReported;
        service.ImpressionDataReady += OnImpressionDataReady;
    }

    private static void AddKitListeners()
    {
        var events = ZelGDK.dispatcher;
        events.AddListener(ZelGDK.Event.INTER_REQUEST, static () => LogAdEvent("fullads_request"));
        events.AddListener(ZelGDK.Event.INTER_SHOW_CALLED, static () => LogAdEvent("fullads_show_called",
            Song(("time_diff_last_fire", ZelGDK.Ads.TimeSinceLastInterstitialShowCalled), ("count_in_session", ZelGDK.Ads.InterstitialShowCalledInSession))));
        events.AddListener(ZelGDK.Event.INTER_SHOW_READY, static () => LogAdEvent("fullads_show_ready", Song()));
        events.AddListener(ZelGDK.Event.INTER_SHOW_NOT_READY, static (AdShowReadyStatus status) =>
            LogAdEvent("fullads_show_notready", Song(("reason", Reason(status)))));
        events.AddListener(ZelGDK.Event.REWARD_VIDEO_SHOW_CALLED, static () => LogAdEvent("videoads_show_called",
            SongAndReward(("time_diff_last_fire", ZelGDK.Ads.TimeSinceLastVideoRewardShowCalled), ("count_in_session", ZelGDK.Ads.RewardVideoShowCalledInSession))));
        events.AddListener(ZelGDK.Event.REWARD_VIDEO_SHOW_READY, static () => LogAdEvent("videoads_show_ready", SongAndReward()));
        events.AddListener(ZelGDK.Event.REWARD_VIDEO_SHOW_NOT_READY, static (AdShowReadyStatus status) =>
            LogAdEvent("videoads_show_notready", SongAndReward(("reason", Reason(status)))));
    }

    private static void OnReported(AdType type, AdReport report)
    {
        var name = (type, report) switch
        {
            (AdType.Interstitial, AdReport.Opened) => "fullads_show",
            (AdType.Interstitial, AdReport.ShowFailed) => "fullads_show_failed",
            (AdType.Interstitial, AdReport.Clicked) => "fullads_click",
            (AdType.Interstitial, AdReport.Closed) => "fullads_finish",
            (AdType.VideoReward, AdReport.Opened) => "videoads_show",
            (AdType.VideoReward, AdReport.ShowFailed) => "videoads_show_failed",
            (AdType.VideoReward, AdReport.Clicked) => "videoads_click",
            (AdType.VideoReward, AdReport.Rewarded) => "videoads_finish",
            (AdType.VideoReward, AdReport.Closed) => "videoads_closed",
            _ => null,
        };
        if (name == null)
            return;
        LogAdEvent(name, type == AdType.Interstitial ? Song() : SongAndReward());
        if (report == AdReport.Opened)
            ZelGDK.Analytics.LogEvent(type == AdType.Interstitial ? "af_inters_displayed" : "af_rewarded_displayed").OnlyTo(ZelGDK.AdapterID.APPSFLYER);
    }

    private static void OnImpressionDataReady(AdImpression impression)
    {
        var values = new Dictionary<string, object>
        {
            ["ad_platform"] = "ironSource",
            ["ad_source"] = impression.AdNetwork,
            ["ad_format"] = impression.AdUnit,
            ["ad_unit_name"] = impression.InstanceName,
            ["currency"] = "USD",
            ["value"] = impression.Revenue ?? 0,
            ["auction_id"] = impression.AuctionId,
            ["ab"] = impression.Ab,
            ["country"] = impression.Country,
            ["instance_id"] = impression.InstanceId,
            ["segment_name"] = impression.SegmentName,
            ["precision"] = impression.Precision,
            ["encrypted_cpm"] = impression.EncryptedCpm,
        };
        ZelGDK.Analytics.LogEventImmediately("ad_impression", values);
        ZelGDK.Analytics.LogEventImmediately("ad_impression_zel", values);
        switch (impression.AdUnit.ToLowerInvariant())
        {
            case "interstitial":
                ZelGDK.Analytics.LogEventImmediately("fullads_impression");
                break;
            case "rewarded_video":
                ZelGDK.Analytics.LogEventImmediately("videoads_impression");
                break;
        }
        if (impression.Revenue is { } revenue)
            GDKInternal.RaiseAdImpression(impression.AdNetwork, ZelGDK.AdapterID.IRONSOURCE, revenue);
    }

    /// <summary>Logs an event with what the show's request brought along, and where it was made.</summary>
    private static void LogAdEvent(string name, Dictionary<string, object>? parameters = null)
    {
        parameters ??= [];
        foreach (var (key, value) in ZelGDK.Ads.context?.userData ?? [])
            parameters[key] = value;
        parameters.TryAdd(Connection, EventParamsExtension.ConnectionStatus);
        if (ZelGDK.Context.Location.Length > 0)
            parameters.TryAdd(Location, ZelGDK.Context.Location);
        parameters.TryAdd(Mediation, "ironsource");
        ZelGDK.Analytics.LogEvent(name, parameters).SetAsAccumulated();
    }

    private static Dictionary<string, object> Song(params ReadOnlySpan<(string Key, object Value)> more) =>
        Filled([("song_trove_id", ZelGDK.Context.SongTroveid), ("song_name", ZelGDK.Context.SongName), ("song_unlock_type", ZelGDK.Context.SongUnlockType), .. more]);

    private static Dictionary<string, object> SongAndReward(params ReadOnlySpan<(string Key, object Value)> more) =>
        Song([("reward", ZelGDK.Context.Reward), .. more]);

    private static Dictionary<string, object> Filled(ReadOnlySpan<(string Key, object Value)> values)
    {
        var filled = new Dictionary<string, object>();
        foreach (var (key, value) in values)
        {
            if (value is not "")
                filled[key] = value;
        }
        return filled;
    }

    private static string Reason(AdShowReadyStatus status) => status switch
    {
        AdShowReadyStatus.Wifi3GDisabled => "wifi3g_disabled",
        AdShowReadyStatus.NoInternet => "no_internet",
        AdShowReadyStatus.TimeOut => "timeout",
        _ => "",
    };
}
