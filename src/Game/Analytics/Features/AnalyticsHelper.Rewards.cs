using Game.Config;
using Game.Profile;

namespace Game.Analytics;

// What players unlock, win and buy with what they earned.
public partial class AnalyticsHelper
{
    public void LogSongShardReceived(int amount, string source) =>
        LogNormalAnalyticMultipleKeyValue("song_shard_received", "amount", amount, "source", source);

    public void LogSongShardClick() => LogNormalAnalytic("song_shard_click");

    public void LogSongShardUnlock() => LogNormalAnalytic("song_unlock_shard_received");

    /// <param name="order">The theme's place in the shop, from 1.</param>
    public void LogThemePreviewEvent(string themeId, int order, string unlockType, string location, bool previewSectionLoading) =>
        LogTheme("theme_preview", themeId, order, unlockType, location, previewSectionLoading);

    /// <inheritdoc cref="LogThemePreviewEvent"/>
    public void LogThemeUnlockedEvent(string themeId, int order, string unlockType, string location, bool previewSectionLoading) =>
        LogTheme("theme_unlock", themeId, order, unlockType, location, previewSectionLoading);

    public void LogRewardSongShown(string RewardSongName, string Progress)
    {
        if (ABTestManager.Instance.IsABISAdsRewardSong4Enabled) Count("is_reward_song_shown", ("progress", Progress));
        else
            Count("is_reward_song_shown", ("song_name", GlobalService.Instance.CurrentSongPlay?.songName ?? ""),
                ("reward_song_name", RewardSongName), ("progress", Progress));
    }

    public void LogRewardSongClose() => LogNormalAnalytic("is_reward_song_close");

    public void LogRewardSongReceived(string SongName, string DailySongProgress, int Ads) => Count("is_reward_song_received",
        ("song_name", SongName), ("is_reward_song_progress", DailySongProgress), ("is_ad_unlock_song", Ads));

    /// <param name="from">The screen; may be empty.</param>
    /// <param name="byRuby">Paid with diamonds, else with coins.</param>
    public void LogNormalSongPurchase(string songName, bool isDiscountSong, string from, bool byRuby)
    {
        parameters.Clear();
        parameters["song_name"] = songName;
        parameters["source"] = byRuby ? isDiscountSong ? "discount" : "fullprice" : "Coin";
        if (from.Length > 0) parameters["from"] = from;
        LogNormalAnalyticMultipleKeyValue("Normal song purchase", parameters);
    }

    public void LogAdsFullStateEvent(bool isStart)
    {
        if (isStart) LogNormalAnalytic("fullscreen_started");
    }

    private void LogTheme(string name, string themeId, int order, string unlockType, string location, bool isLoaded)
    {
        if (UsesNewNames)
            CountAs(CountNameWithDoubleM, name, ("theme_id", themeId), ("order", order), ("unlock_type", unlockType), ("location", location),
                ("preview_section_loading", isLoaded ? "success" : "fail"), ("connection", OnlineStatus()));
    }
}
