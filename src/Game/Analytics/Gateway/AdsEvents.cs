namespace Game.Analytics;

/// <summary>What becomes of ads, for the event gateway.</summary>
public static class AdsEvents
{
    /// <summary>Where an ad is asked for.</summary>
    /// <param name="AccumulatedCount">How many events of its kind there were.</param>
    public sealed record Place(string Connection, string Location, int AccumulatedCount);

    /// <summary>The song on the screen meanwhile.</summary>
    public sealed record Song(string TroveId, string Name, string UnlockType);

    public static void LogFullAdsRequest(Place place) => Log("fullads_request", place);

    public static void LogFullAdsRequestFailed(Place place) => Log("fullads_request_failed", place);

    public static void LogFullAdsRequestSuccess(Place place) => Log("fullads_request_success", place);

    public static void LogFullAdsShowReady(Place place, Song song) => Log("fullads_show_ready", place, song);

    public static void LogFullAdsShowNotReady(Place place, Song song) => Log("fullads_show_notready", place, song);

    public static void LogFullAdsShow(Place place, Song song) => Log("fullads_show", place, song);

    public static void LogFullAdsShowFailed(Place place, Song song) => Log("fullads_show_failed", place, song);

    public static void LogFullAdsFinish(Place place, Song song) => Log("fullads_finish", place, song);

    public static void LogFullAdsClick(Place place, Song song) => Log("fullads_click", place, song);

    public static void LogVideoAdsShowReady(Place place, Song song, string reward) => Log("videoads_show_ready", place, song, reward);

    public static void LogVideoAdsShowNotReady(Place place, Song song, string reward) => Log("videoads_show_notready", place, song, reward);

    public static void LogVideoAdsShow(Place place, Song song, string reward) => Log("videoads_show", place, song, reward);

    public static void LogVideoAdsShowFailed(Place place, Song song, string reward) => Log("videoads_show_failed", place, song, reward);

    public static void LogVideoAdsFinish(Place place, Song song, string reward) => Log("videoads_finish", place, song, reward);

    public static void LogVideoAdsClick(Place place, Song song, string reward) => Log("videoads_click", place, song, reward);

    public static void LogBannerRequest() => Log("bannerads_request");

    public static void LogBannerRequestFailed() => Log("bannerads_request_failed");

    public static void LogBannerRequestSuccess() => Log("bannerads_request_success");

    public static void LogBannerReady() => Log("bannerads_ready");

    /// <summary>Readers know this one with one more line in its name.</summary>
    public static void LogBannerNotReady() => Log("bannerads_not_ready");

    public static void LogBannerShow() => Log("bannerads_show");

    public static void LogBannerClick() => Log("bannerads_click");

    private static void Log(string name, Place? place = null, Song? song = null, string? reward = null)
    {
        var values = new Dictionary<string, object>();
        if (place != null) (values["ep_connection"], values["ep_location"], values["ep_accumulated_count"]) = (place.Connection, place.Location, place.AccumulatedCount);
        if (song != null) (values["ep_song_trove_id"], values["ep_song_name"], values["ep_song_unlock_type"]) = (song.TroveId, song.Name, song.UnlockType);
        if (reward != null) values["ep_reward"] = reward;
        EventGateway.Dispatch(name, values);
    }
}
