using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Storage;

namespace Game.Analytics;

// A song is lost, revived, won or played again.
public partial class AnalyticsHelper
{
    private const string SongResultRecord = "PREF_FORCE_CLOSE_SONG_RESULT";

    /// <summary>Shared by events that tell of the last purchase.</summary>
    private static readonly Dictionary<string, object?> parameters = [];

    /// <summary>The third star was reached.</summary>
    public void LogSongEnd3Stars(ConfigSongDataItem? song, string songMode)
    {
        Preferences.CountUp(ProfileKeys.SongEnds);
        LogSong("song_end", song, songMode, null, PlayTime);
    }

    /// <summary>Only for a song that was known and had fewer than three stars so far.</summary>
    public void LogSongEndUnique3Starts(ConfigSongDataItem? song, string songMode)
    {
        if (song == null || PlayerDataService.Instance.GetSongData(song) is not { star: < AllStars }) return;
        Preferences.CountUp(ProfileKeys.UniqueSongEnds);
        LogSong("unique_song_end", song, songMode, null, PlayTime);
    }

    public void LogSongFail(ConfigSongDataItem? song, bool able_to_revive, string obstacle_type, string songMode)
    {
        LogSong("song_fail", song, songMode, null, ("song_progress", GetSongProgress()), ("song_score", Counter.score), PlayTime);
        if (!PlayerDataService.Instance.isTutorialDone) LogNormalAnalyticMultipleKeyValue("song_fail_tutorial", parameters);
    }

    /// <param name="numContinue">How often the run was revived before.</param>
    public void LogEventSongRevive(ConfigSongDataItem? song, int numContinue, string songMode) =>
        LogSong("song_revive", song, songMode, (name, _) => LogNormalAnalyticParamInt(name, "count", numContinue + 1), ("count", numContinue + 1));

    public void LogEventSongReviveImpression(ConfigSongDataItem? song, string songMode)
    {
        if (GetAccumulatedCount("song_revive_impression") == 8) SendToAttribution("song_revive_impression_min_7", new Dictionary<string, string>());
        LogSong("song_revive_impression", song, songMode, (name, _) => LogNormalAnalytic(name));
    }

    /// <inheritdoc cref="LogEventSongRevive"/>
    public void LogEventSongReviveSafetyNet(ConfigSongDataItem? song, int numContinue, string songMode)
    {
        var values = InitProductParams("song_revive_free", song, songMode);
        values["count"] = numContinue + 1;
        values["song_playtime"] = Counter.time_played;
        LogNormalAnalyticMultipleKeyValue("song_revive_free", values);
    }

    public void LogEventSongReviveImpressionSafetyNet(ConfigSongDataItem? song, string songMode) =>
        LogNormalAnalyticMultipleKeyValue("song_revive_impression_free", InitProductParams("song_revive_impression_free", song, songMode));

    public void LogSongResult(ConfigSongDataItem? song, string songMode)
    {
        var next = GlobalService.Instance;
        if (next.IsNewUser())
        {
            if (next.isInTutorialNewUser) LogNormalAnalytic("fn_song_end_tutorial_v2");
            else next.isInChartList = false;
        }
        Preferences.CountUp("song_result");
        if (UsesOldNames) OldSongResult(ConvertToOldEventName("song_result"), song);
        if (UsesNewNames) LogNormalAnalyticMultipleKeyValue("song_result", GetSongResultParams(song, songMode, "song_result", false));
        if (song is { IsSongRecommend: true }) LogNormalAnalytic("Song_end_recommend", "time_played", Text(Counter.time_played));
        Preferences.Delete(SongResultRecord);
    }

    /// <summary>The results of a run of more than fifteen seconds.</summary>
    public void Log_Me_Result(ConfigSongDataItem? song, int score, double percentComplete, int coinReward, string songMode)
    {
        Preferences.CountUp("me_result");
        var notes = GamePlayCore.GetInstance(false)?.noteDatas?.Count ?? 0;
        var reached = notes > 0 ? (double)Counter.tile_hit / notes * ChordaraNativeAudio.Instance.GetClipLength() : 0;
        LogSong("me_result", song, songMode, (name, of) => OldMeResult(name, of, score, percentComplete, coinReward),
            ("song_progress", GetSongProgress()), ("song_score", Counter.score), PlayTime, ("song_last_note", Counter.tile_hit), ("song_playtime_midi", reached));
    }

    public void LogSongReplay3StarsMM(ConfigSongDataItem song) => LogReplayOfWon("Song_replay_3stars_songlist_normal", song);

    public void LogSongReplay3StarsResult(ConfigSongDataItem song) => LogReplayOfWon("Song_replay_3stars_result_normal", song);

    public void LogSongReplayMM(bool isNormal, int indexSong, ConfigSongDataItem song) => LogReplay("Song_replay_songlist_", isNormal, indexSong, song);

    public void LogSongReplayResult(bool isNormal, int indexSong, ConfigSongDataItem song) => LogReplay("Song_replay_result_", isNormal, indexSong, song);

    /// <summary>The song after the tutorial was chosen.</summary>
    public void LogSongNextOnboarding(ConfigSongDataItem song) => LogNormalAnalyticMultipleKeyValue("FN_next_song_after_tutorial",
        "song_id", song.id, "song_trove_id", song.troveID, "song_name", song.songName, "song_mode", "normal", "song_unlock_type", "default",
        "song_play_type", "tutorial", "connection", OnlineStatus(), "location", "gameplay", "detailed_song_location", "tutorial.0",
        "audiodevice_info", GetAudioDeviceInfo(), "theme", "default", "new_theme_loading", "success");

    private void LogReplayOfWon(string name, ConfigSongDataItem song)
    {
        if (IsPlayed3Stars(song)) LogNormalAnalyticMultipleKeyValue(name, "id", song.id, "no", song.indexSong);
    }

    private void LogReplay(string name, bool isNormal, int indexSong, ConfigSongDataItem song)
    {
        if (PlayerDataService.Instance.GetSongData(song) != null)
            LogNormalAnalyticMultipleKeyValue(name + (isNormal ? "normal" : "special"), "no", indexSong, "id", song.id);
    }

    private static string Text(IFormattable value) => value.ToString(null, System.Globalization.CultureInfo.InvariantCulture);
}
