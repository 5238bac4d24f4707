using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Storage;

namespace Game.Analytics;

// What every event about a song tells of the song and of the run.
public partial class AnalyticsHelper
{
    private const int AllStars = 3;
    private const string RecommendedPlayed = "PREF_TOTAL_SONG_RECOMMEND";

    private static readonly int[] timeRanges = [3, 5, 10, 15, 20, 30, 40, 50];

    /// <summary>The values of the song, with the number of this event, which is taken unless <paramref name="getParamsOnly"/>.</summary>
    public Dictionary<string, object?> InitProductParams(string name, ConfigSongDataItem? song, string songMode, string? detailedLoc = null, bool getParamsOnly = false) => new(20)
    {
        ["song_trove_id"] = song?.troveID ?? "",
        ["song_name"] = song?.songName ?? "",
        ["song_mode"] = songMode,
        ["song_unlock_type"] = ConvertSongUnlockType(song),
        ["song_play_type"] = GlobalService.Instance.CurrentSongPlayType,
        ["connection"] = OnlineStatus(),
        ["location"] = ScreenInFront.Location.ToString(),
        [CountName] = getParamsOnly ? GetAccumulatedCount(name) : TakeNumber(name),
        ["song_order"] = GlobalService.Instance.CurrentSongOrderId,
    };

    /// <summary>The values of the song and of how far the run came.</summary>
    public Dictionary<string, object?> GetSongResultParams(ConfigSongDataItem? song, string songMode, string baseEvent, bool getParamsOnly)
    {
        var values = InitProductParams(baseEvent, song, songMode, getParamsOnly: getParamsOnly);
        values["song_progress"] = GetSongProgress();
        values["song_score"] = Counter.score;
        values["song_playtime"] = Counter.time_played;
        values["song_last_note"] = Counter.tile_hit;
        values["song_playtime_midi"] = GetSongPlayTimeMidi();
        values["continue_count"] = Counter.continue_count;
        values["achievement"] = Counter.star;
        AppendThemeId(values);
        return values;
    }

    public static string ConvertSongUnlockType(ConfigSongDataItem? song) => song is { levelUnlock: -1 } ? "ads" : "default";

    /// <summary>Where the song came from, or in which mode it is played.</summary>
    public string GetModeLog(ConfigSongDataItem? song)
    {
        var next = GlobalService.Instance;
        if (song == null || next.playmode > GAME_PLAY_MODE.DAILY_QUEST) return "normal";
        if (next.playmode is GAME_PLAY_MODE.CHALLENGE_BEGINNER or GAME_PLAY_MODE.CHALLENGE_SKILLED or GAME_PLAY_MODE.CHALLENGE_MASTER) return "challenge";
        if (next.playmode == GAME_PLAY_MODE.ONLINE) return "online";
        if (ConfigManager.Instance.CurrentSceneType is MergeSceneType.SEARCH or MergeSceneType.DISCOVERY) return "search";
        if (song.IsSongRecommend) return "dailymix";
        if (song.Types_S is SongTypes.PACK_POPULAR or SongTypes.PACK_POPULAR_NOR or SongTypes.PACK or SongTypes.PACK_COIN
            or SongTypes.PACK_DIAMOND or SongTypes.PACK_VIDEO) return "album";
        return next.songPlayFrom.Length > 0 ? next.songPlayFrom : "normal";
    }

    /// <summary>How much of the song was hit, in whole percent; more than all of it once the song loops.</summary>
    public double GetSongProgress()
    {
        if (Counter.star == AllStars) return 100;
        return Counter.totalTiles > 0 ? Math.Ceiling(100d * Counter.tile_hit / Counter.totalTiles) : 0;
    }

    /// <summary>The second of the recording that was reached.</summary>
    public double GetSongPlayTimeMidi() => GamePlayCore.GetInstance(false)?.GetAudioLength() is > 0 and var length ? GetSongProgress() / 100 * length : 0;

    public void AppendThemeId(Dictionary<string, object?> values) => values["theme_id"] = GlobalService.Instance.actionPhaseThemes;

    /// <summary>A share in percent, cut off after two decimals.</summary>
    public double GetPct(int value, int total) => total == 0 ? 0 : Math.Floor(value * 10000d / total) / 100;

    public bool IsInGameplay() => ScreenInFront.IsGame;

    public bool IsPlayed3Stars(ConfigSongDataItem song) =>
        PlayerDataService.IsInstanceValid() && PlayerDataService.Instance.GetSongData(song) is { star: >= AllStars };

    /// <summary>Kind and name of the device that plays now.</summary>
    public string GetAudioDeviceInfo() =>
        AudioDeviceDetector.Instance.GetInfo() is { } info ? $"{info.deviceType.ToEventString()}.{info.deviceName}" : "unknown.Unknown";

    public int CountTotalSongRecommendPlayed() => Preferences.CountUp(RecommendedPlayed);

    /// <summary>Times are reported by the range they lie in, named by its end.</summary>
    public int GetRangeTime(double time)
    {
        foreach (var end in timeRanges)
        {
            if (time <= end) return end;
        }
        return 60;
    }
}
