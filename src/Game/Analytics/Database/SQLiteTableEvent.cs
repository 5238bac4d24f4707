using System.Text.Json;

namespace Game.Analytics;

/// <summary>Keeps events in the local database: those about songs in a table each, all others in a common one.</summary>
/// <remarks>Nobody writes events here in the running game; conditions that count them find no table, and so none.</remarks>
public static class SQLiteTableEvent
{
    public const string TABLE_OTHER_EVENTS = "OtherEvents";

    /// <summary>The values that have columns of their own; the rest stands together in the last column.</summary>
    private static readonly string[] songColumns = ["song_id", "song_trove_id", "song_name", "song_mode", "song_unlock_type", "song_play_type", "location"];

    private static readonly HashSet<string> organizedEvents =
    [
        "me_result", "me_start", "song_ap", "song_click", "song_end", "song_fail", "song_impression", "song_result", "song_revive",
        "song_revive_impression", "song_start", "song_unlock", "unique_song_end", "unique_song_start",
    ];

    private static readonly HashSet<string> blacklist =
    [
        "Open_scene", "event_device_system_info", "Guest_user", "Wifi_User", "get_midi_start", "get_midi_success_trove", "parse_midi_start",
        "parse_midi_success", "get_midi_success_s3", "get_mp3_start", "get_mp3_success_trove", "content_playback_session_start", "content_playback_session_end",
    ];

    public static bool IsInBlacklist(string eventName) => blacklist.Contains(eventName);

    public static bool IsOrganizedEvent(string eventName) => organizedEvents.Contains(eventName);

    /// <summary>Writes the event soon.</summary>
    public static void Insert(string eventName, params IReadOnlyList<IReadOnlyDictionary<string, object?>> param) =>
        SQLiteDBActionCoroutine.Instance.Enqueue(new EventDBAction(eventName, param));

    private static void InsertSongEvent(string eventName, IReadOnlyDictionary<string, object?> param)
    {
        // The name is one of the list above, so it may stand in the statement.
        var database = new SQLiteService();
        database.ExecuteNonQuery($"CREATE TABLE IF NOT EXISTS {eventName} (id INTEGER PRIMARY KEY, utcDateTime DATETIME DEFAULT CURRENT_TIMESTAMP, "
            + string.Concat(songColumns.Select(static column => column + " TEXT, ")) + "otherParamsJson TEXT)");
        var members = JsonSerializer.SerializeToNode(param, JsonMapper.Options)!.AsObject();
        List<object?> values = [.. songColumns.Select(column => members[column]?.ToString() ?? "")];
        foreach (var column in songColumns) members.Remove(column);
        values.Add(members.ToJsonString(JsonMapper.Options));
        database.ExecuteNonQuery($"INSERT INTO {eventName} ({string.Join(", ", songColumns)}, otherParamsJson) VALUES ($1, $2, $3, $4, $5, $6, $7, $8)", [.. values]);
    }

    private static void InsertOther(string eventName, string paramsJson)
    {
        var database = new SQLiteService();
        database.ExecuteNonQuery("CREATE TABLE IF NOT EXISTS OtherEvents (id INTEGER PRIMARY KEY, name TEXT, paramsJson TEXT, utcDateTime DATETIME DEFAULT CURRENT_TIMESTAMP)");
        database.ExecuteNonQuery("INSERT INTO OtherEvents (name, paramsJson) VALUES ($1, $2)", eventName, paramsJson);
    }

    private sealed record EventDBAction(string EventName, IReadOnlyList<IReadOnlyDictionary<string, object?>> Param) : DBAction
    {
        public void DoAction()
        {
            if (IsInBlacklist(EventName)) return;
            if (IsOrganizedEvent(EventName))
            {
                foreach (var param in Param) InsertSongEvent(EventName, param);
            }
            else
            {
                InsertOther(EventName, Param.Count == 0 ? "" : JsonMapper.Write(Param[0]));
            }
        }
    }
}
