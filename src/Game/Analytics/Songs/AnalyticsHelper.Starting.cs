using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Frame;
using Stage.Storage;

namespace Game.Analytics;

// A song is seen, chosen and started.
public partial class AnalyticsHelper
{
    private const string SongStartNumber = "pref_song_start_counter";
    private const int ReportedStarts = 10;

    /// <summary>The values of the last start, for the fever events of the same run.</summary>
    private Dictionary<string, object?>? cacheParamSongs;
    private double timeWhenSongStart;

    /// <summary>A card stayed in view.</summary>
    public void LogSongImpression(object? card, ConfigSongDataItem? song, string detailedLoc, string songMode) => LogSong("song_impression", song, songMode);

    public void LogSongPreview(ConfigSongDataItem song)
    {
        if (GetModeLog(song) is "normal" or "recommended_result") LogNormalAnalyticMultipleKeyValue("song_preview", "song_id", song.id, "No", song.indexSong);
        else LogNormalAnalyticParamInt("song_preview", "song_id", song.id);
    }

    public void LogSongClick(ConfigSongDataItem? song, string songMode)
    {
        LogSong("song_click", song, songMode, OldSongClick);
        if (GetAccumulatedCount("song_click") == 6 && PlayerDataService.Instance.install_day_0h <= 1) LogMilestone("setup", "SETUP");
    }

    /// <summary>A game was set up. Whatever asks how many songs were started counts these.</summary>
    public void LogSongStart(ConfigSongDataItem? song, string songMode)
    {
        if (GetAccumulatedCount("song_ap") == 7) SendToAttribution("Song_ap_min_6", new Dictionary<string, string>());
        LogSong("song_ap", song, songMode, OldSongStart, Category);
        LogCountSongStart();
        TapStream.FireEvent("song_start");
        var next = GlobalService.Instance;
        next.songStartEachSession++;
        next.GetSongStartTotal(true);
        next.lastAP_SongPlayType = next.CurrentSongPlayType;
        LogSongStartUnique(song, songMode);
        if (song is { IsSongRecommend: true }) LogSongStartUniqueRecommend(song);
    }

    /// <summary>Tells the attribution service of the first ten starts.</summary>
    public void LogCountSongStart(IReadOnlyDictionary<string, object?>? parameters = null)
    {
        var number = Preferences.GetInt(SongStartNumber, 1);
        if (number <= ReportedStarts) LogAFAnalytic("song_start_" + number, "", "");
        Preferences.SetInt(SongStartNumber, number + 1);
    }

    /// <summary>Reports songs that were never played before.</summary>
    public void LogSongStartUnique(ConfigSongDataItem? song, string songMode)
    {
        if (song == null) return;
        var isNew = !PlayerDataService.Instance.GetPlayerData().SongPlayed(song.GetCorrectSongId());
        GlobalService.Instance.isPlayingANewSong = isNew;
        if (isNew) LogSong("song_unlock", song, songMode, OldSongUnlock);
    }

    public void LogSongStartUniqueRecommend(ConfigSongDataItem? song)
    {
        if (song == null || (PlayerDataService.Instance.isTutorialDone && PlayerDataService.Instance.GetPlayerData().SongPlayed(song.GetCorrectSongId()))) return;
        LogNormalAnalyticParamInt("Song_start_unique_recommend", "quantity", GlobalService.Instance.GetSongStartUniqueRecommend(song.IsSongRecommend));
    }

    /// <param name="isNormal">Not one of the songs that the results give as a reward: those alone are reported here.</param>
    public void LogSongStartUnique(bool isNormal, ConfigSongDataItem? song)
    {
        if (song == null || isNormal) return;
        var quantity = GlobalService.Instance.GetSongStartUniqueSpecial();
        if (PlayerDataService.Instance.isTutorialDone && PlayerDataService.Instance.GetSongData(song) != null) return;
        LogNormalAnalyticParamInt("Song_start_unique_special", "quantity", quantity);
    }

    /// <summary>The start tile was tapped.</summary>
    public void LogSongTapStart(ConfigSongDataItem? song, string songMode) => Keep(LogSong("song_start", song, songMode, null, Category, Theme));

    /// <summary>It was tapped for the first time for this song.</summary>
    public void LogSongTapStartUnique(ConfigSongDataItem? song, string songMode) => Keep(LogSong("unique_song_start", song, songMode, null, Category));

    /// <summary>Fifteen seconds were played.</summary>
    public void Log_Me_Start(ConfigSongDataItem? song, string songMode)
    {
        var number = Preferences.CountUp("me_start");
        if (number == 4 && PlayerDataService.Instance.install_day_0h <= 1) LogMilestone("aha", "AHA");
        if (number == 7 && PlayerDataService.Instance.install_day_0h <= 6) LogMilestone("habit", "HABIT");
        LogSong("me_start", song, songMode, OldMeStart, Theme);
    }

    public void LogSongEndlessMode(ConfigSongDataItem? song, string enterEnless, string songMode) =>
        LogSong("song_endless_mode", song, songMode, null, ("enter_endless", enterEnless), PlayTime);

    /// <param name="timeStart">Real time at which fever began.</param>
    public void LogFeverEvent(double timeStart)
    {
        if (cacheParamSongs is not { } values) return;
        if (values.Remove(CountName, out var number)) values["song_accumulated_count"] = number;
        values["time_start"] = timeStart - timeWhenSongStart;
        values["time_end"] = Time.RealNow - timeWhenSongStart;
        LogNormalAnalyticMultipleKeyValue("fever_mode", values);
    }

    private void Keep(Dictionary<string, object?>? values)
    {
        if (values != null) (cacheParamSongs, timeWhenSongStart) = (values, Time.RealNow);
    }

    private void LogMilestone(string name, string preference)
    {
        Preferences.SetInt(preference, 1);
        LogNormal(name);
    }

    private static (string, object?) Theme => ("theme_id", GlobalService.Instance.actionPhaseThemes);

    private static (string, object?) PlayTime => ("song_playtime", Counter.time_played);

    /// <summary>The section that the song was found in; left out when it was none.</summary>
    private static (string, object?) Category => PlayerDataService.Instance.DiscoverySection is { Length: > 0 } section ? ("category", section) : default;

    /// <summary>Reports the song under each name that is wanted, and returns the values of the new one.</summary>
    /// <param name="logOldEvent">Reports it as it once was, under the name given.</param>
    private Dictionary<string, object?>? LogSong(string name, ConfigSongDataItem? song, string songMode,
        Action<string, ConfigSongDataItem?>? logOldEvent = null, params ReadOnlySpan<(string Key, object? Value)> more)
    {
        if (UsesOldNames) logOldEvent?.Invoke(ConvertToOldEventName(name), song);
        if (!UsesNewNames) return null;
        var values = InitProductParams(name, song, songMode);
        foreach (var (key, value) in more)
        {
            if (key != null) values[key] = value;
        }
        LogNormalAnalyticMultipleKeyValue(name, values);
        return values;
    }
}
