using Game.Config;
using Stage.Frame;
using Stage.Storage;

namespace Game.Analytics;

// What is reported of loading, losing and reviving in the gameplay scene.
public partial class AnalyticsHelper
{
    private const string CountKey = "accumulated_count_";

    private double segmentBegan;

    /// <summary>How often an event came, in all runs; 1 before the first.</summary>
    public int GetAccumulatedCount(string name) => Preferences.GetInt(CountKey + name, 1);

    public void SetAccummulatedCount(string name, int count) => Preferences.SetInt(CountKey + name, count);

    public void LogWithAccumulatedCount(string name)
    {
        var count = GetAccumulatedCount(name);
        LogNormalAnalyticMultipleKeyValue(name, "accumulated_count", count);
        SetAccummulatedCount(name, count + 1);
    }

    public void LogTutorialPopupShown(string screen) => LogNormalAnalytic("tutorial_popup_shown", "screen", screen);

    public void LogLoadingResult(string loadingType, string song, double seconds, string result) =>
        LogNormalAnalyticMultipleKeyValue("loading_result", "type", loadingType, "song", song, "time", seconds, "result", result);

    /// <summary>The start tile was tapped.</summary>
    public void LogSongTapStart(ConfigSongDataItem? song, string mode) => LogSong("song_tap_start", song, mode);

    public void LogSongTapStartUnique(ConfigSongDataItem? song, string mode) => LogSong("song_tap_start_unique", song, mode);

    /// <param name="obstacle">Why the run was lost.</param>
    public void LogSongFail(ConfigSongDataItem? song, bool canRevive, string obstacle, string mode) => LogNormalAnalyticMultipleKeyValue(
        "song_fail", "song_id", song?.IdToString ?? "", "able_to_revive", canRevive, "obstacle_type", obstacle, "mode", mode);

    public void LogEventSongReviveImpression(ConfigSongDataItem? song, string mode) => LogSong("song_revive_impression", song, mode);

    public void LogEventSongReviveImpressionSafetyNet(ConfigSongDataItem? song, string mode) => LogSong("song_revive_impression_free", song, mode);

    /// <summary>Starts the timer of a song, for the groups that players belong to by what they play.</summary>
    public void AddFirebaseSegmentTimeStart() => segmentBegan = Time.RealNow;

    public void AddFirebaseSegmentTimeEnd()
    {
        if (segmentBegan > 0) AddFirebaseUserProperties("song_time", ((int)(Time.RealNow - segmentBegan)).ToString());
        segmentBegan = 0;
    }
}
