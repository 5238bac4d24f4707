namespace Game.Analytics;

/// <summary>What becomes of songs, for the event gateway.</summary>
public static class EngagementEvents
{
    public sealed record Song(string TroveId, string Name, string Mode, int Order, string UnlockType, string PlayType, string Connection);

    /// <summary>Where it happened.</summary>
    /// <param name="AccumulatedCount">How many events of its kind there were.</param>
    public sealed record Place(string Location, int AccumulatedCount);

    /// <summary>How far a run came.</summary>
    public sealed record Outcome(int Progress, int Score, int PlayTime, int LastNote, int PlayTimeMIDI, int CurrencyEarned);

    public static void LogSongImpression(Song song, Place place) => Log("song_impression", song, place);

    public static void LogSongClick(Song song, Place place) => Log("song_click", song, place);

    public static void LogSongAP(Song song, Place place) => Log("song_ap", song, place);

    public static void LogSongUnlock(Song song, Place place) => Log("song_unlock", song, place);

    public static void LogSongStart(Song song, Place place) => Log("song_start", song, place);

    public static void LogMeStart(Song song, Place place) => Log("me_start", song, place);

    public static void LogSongEnd(Song song, Place place, int playTime) => Log("song_end", song, place, null, ("ep_song_playtime", playTime));

    public static void LogSongResult(Song song, Place place, Outcome outcome) => Log("song_result", song, place, outcome);

    public static void LogMeResult(Song song, Place place, Outcome outcome) => Log("me_result", song, place, outcome);

    public static void LogSongFailed(Song song, Place place, Outcome outcome, string obstacleType, string ableToRevive) =>
        Log("song_fail", song, place, outcome, ("ep_obstacle_type", obstacleType), ("ep_able_to_revive", ableToRevive));

    public static void LogSongRevive(Song song) => Log("song_revive", song);

    public static void LogSongReviveImpression(Song song) => Log("song_revive_impression", song);

    private static void Log(string name, Song song, Place? place = null, Outcome? outcome = null, params ReadOnlySpan<(string Key, object Value)> more)
    {
        var values = new Dictionary<string, object>
        {
            ["ep_song_trove_id"] = song.TroveId, ["ep_song_name"] = song.Name, ["ep_song_mode"] = song.Mode, ["ep_song_order"] = song.Order,
            ["ep_song_unlock_type"] = song.UnlockType, ["ep_song_play_type"] = song.PlayType, ["ep_connection"] = song.Connection,
        };
        if (place != null) (values["ep_location"], values["ep_accumulated_count"]) = (place.Location, place.AccumulatedCount);
        if (outcome != null)
        {
            (values["ep_song_progress"], values["ep_song_score"], values["ep_song_playtime"]) = (outcome.Progress, outcome.Score, outcome.PlayTime);
            (values["ep_song_last_note"], values["ep_song_playtime_midi"], values["ep_currency_earned"]) = (outcome.LastNote, outcome.PlayTimeMIDI, outcome.CurrencyEarned);
        }
        foreach (var (key, value) in more) values[key] = value;
        EventGateway.Dispatch(name, values);
    }
}
