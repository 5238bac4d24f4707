using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Analytics;

// What is reported of a song being played.
public partial class AnalyticsHelper
{
    /// <summary>A game was set up. Whatever asks how many songs were started counts these.</summary>
    public void LogSongStart(ConfigSongDataItem? song, string mode)
    {
        LogSong("song_start", song, mode);
        var next = GlobalService.Instance;
        next.songStartEachSession++;
        next.GetSongStartTotal(true);
        next.lastAP_SongPlayType = next.CurrentSongPlayType;
    }

    /// <summary>Fifteen seconds were played.</summary>
    public void Log_Me_Start(ConfigSongDataItem? song, string mode) => LogSong("me_start", song, mode);

    public void LogDevError(string info) => LogNormalAnalytic("dev_error", "info", info);

    /// <param name="timeStart">Real time at which fever began.</param>
    public void LogFeverEvent(double timeStart) =>
        LogNormalAnalyticMultipleKeyValue("fever_mode", "duration", Stage.Frame.Time.RealNow - timeStart);

    public void LogEventSongReviveSafetyNet(ConfigSongDataItem? song, int numContinue, string mode) =>
        LogNormalAnalyticMultipleKeyValue("song_revive_safety_net", "song_id", song?.IdToString ?? "", "num_continue", numContinue, "mode", mode);

    public void LogSongEnd3Stars(ConfigSongDataItem? song, string mode) => LogCounted(ProfileKeys.SongEnds, "song_end", song, mode);

    /// <summary>Only the first time that this song brings its third star.</summary>
    public void LogSongEndUnique3Starts(ConfigSongDataItem? song, string mode)
    {
        if (song != null && PlayerDataService.Instance.GetSongData(song) is { star: <= 2 }) LogCounted(ProfileKeys.UniqueSongEnds, "unique_song_end", song, mode);
    }

    private void LogCounted(string preference, string name, ConfigSongDataItem? song, string mode)
    {
        Preferences.SetInt(preference, Preferences.GetInt(preference) + 1);
        LogSong(name, song, mode);
    }

    private void LogSong(string name, ConfigSongDataItem? song, string mode) =>
        LogNormalAnalyticMultipleKeyValue(name, "song_id", song?.IdToString ?? "", "mode", mode);
}
