using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;

namespace Game.Analytics;

// Song events as they were before their names and values were made alike; sent only where the configuration asks for old names.
public partial class AnalyticsHelper
{
    private void OldSongClick(string name, ConfigSongDataItem? song) => LogNormalAnalyticMultipleKeyValue(name, "song_id", song?.id, "song_name", song?.songName);

    private void OldSongStart(string name, ConfigSongDataItem? song) => LogOld(name, song, ("type", song?.songTypeAnalyticsName), Place(song), Category);

    private void OldSongUnlock(string name, ConfigSongDataItem? song) => LogOld(name, song,
        ("type", song?.songTypeAnalyticsName), Place(song), ("quantity", GlobalService.Instance.GetSongStartUnique(true)), Category);

    private void OldSongResult(string name, ConfigSongDataItem? song) => LogOld(name, song,
        ("song_progress", GetSongProgress()), ("song_score", Counter.score), PlayTime, Place(song), Category);

    private void OldMeStart(string name, ConfigSongDataItem? song) => LogOld(name, song,
        ("type_song", song?.songTypeAnalyticsName), Source, ("unlock", song?.Types_S.ToString()), PlayType(song), ("song_mode", GetModeLog(song)),
        ("song_difficulty", song?.difficult.ToString()), ("current_count", GlobalService.Instance.GetSongPlayedCount_ID(song?.id ?? 0, false)),
        (CountName, GlobalService.Instance.GetSongStartTotal(false)));

    private void OldMeResult(string name, ConfigSongDataItem? song, int score, double percentComplete, int coinReward)
    {
        var next = GlobalService.Instance;
        var starts = next.GetSongStartTotal(false);
        if (!next.isTriggerEvent_UserActivated && starts > 1)
        {
            next.isTriggerEvent_UserActivated = true;
            LogNormalAnalytic("user_activated");
        }
        var notes = GamePlayCore.GetInstance(false)?.noteDatas is { Count: > 0 } all ? all : null;
        LogOld(name, song,
            ("type_song", song?.songTypeAnalyticsName), ("unlock", song?.Types_S.ToString()), Source, ("progress", (int)percentComplete), ("score", score),
            ("playtime", Counter.time_played), ("note_midi", notes?[Counter.tile_hit % notes.Count].nodeID), ("playtime_midi", notes?[^1].timeAppear),
            ("currency", coinReward), ("type_currency", "coin"), ("current_count", next.GetSongPlayedCount_ID(song?.id ?? 0, true)), (CountName, starts),
            ("revive_count", Counter.continue_count), PlayType(song), ("song_mode", GetModeLog(song)), ("song_difficulty", song?.difficult.ToString()));
    }

    private void LogOld(string name, ConfigSongDataItem? song, params ReadOnlySpan<(string Key, object? Value)> more)
    {
        var values = new Dictionary<string, object?> { ["song_id"] = song?.id, ["song_name"] = song?.songName };
        foreach (var (key, value) in more)
        {
            if (key != null) values[key] = value;
        }
        LogNormalAnalyticMultipleKeyValue(name, values);
    }

    private static (string, object?) Source => ("item_source", Category.Item2) is { Item2: not null } source ? source : default;

    private static (string, object?) PlayType(ConfigSongDataItem? song) =>
        ("play_type", song != null && PlayerDataService.Instance.GetPlayerData().SongPlayed(song.GetCorrectSongId()) ? "replay" : "no_replay");

    private (string, object?) Place(ConfigSongDataItem? song) =>
        song != null && GetModeLog(song) is "normal" or "recommended_result" ? ("No", song?.indexSong) : default;
}
