using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Profile;

namespace Game.Ui.Songs;

/// <summary>The way from a tap on a song into the game, the same from every list and from the map.</summary>
public static class SongStart
{
    /// <summary>Asked before each song by those who compare its files: it gets the song and how that goes on.</summary>
    public static Action<ConfigSongDataItem, Action>? Chooser { get; set; }

    /// <param name="from">Which list or screen it was chosen in.</param>
    /// <param name="position">Its place there.</param>
    public static void Play(ConfigSongDataItem song, string from, int position)
    {
        if (Chooser is { } choose) choose(song, () => Open(song, from, position));
        else Open(song, from, position);
    }

    private static void Open(ConfigSongDataItem song, string from, int position)
    {
        GlobalService.Instance.SetSongToPlay(song, song.ActionPhase, GAME_PLAY_MODE.NORMAL, from, position.ToString());
        try
        {
            Report(song);
        }
        catch (Exception error)
        {
            LogV2.LogError("event send error: " + error.Message);
            LogV2.LogException(error);
        }
        SceneManager.Instance.SetSmoothChangeToMainGame();
    }

    private static void Report(ConfigSongDataItem song)
    {
        var reports = AnalyticsHelper.Instance;
        var config = ConfigManager.Instance;
        reports.LogSongClick(song, "normal");
        if (config.CurrentSceneType is MergeSceneType.SEARCH or MergeSceneType.DISCOVERY && !string.IsNullOrWhiteSpace(config.CurrentSearchTxt))
            reports.LogNormalAnalytic("search_song", "input", config.CurrentSearchTxt);

        reports.LogSongReplay3StarsMM(song);
        if (config.CurrentSceneType == MergeSceneType.HOME) reports.LogSongReplayMM(true, song.indexSong, song);
    }
}
