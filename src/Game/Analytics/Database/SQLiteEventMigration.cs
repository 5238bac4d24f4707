using System.Globalization;
using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Analytics;

/// <summary>Fills the tables of events from what earlier versions kept elsewhere, once after an update.</summary>
/// <remarks>Nothing starts it in the running game.</remarks>
public static class SQLiteEventMigration
{
    private const string PREF_LAST_APP_VERSION = "PREF_LAST_APP_VERSION";
    private const string PREF_DONE_MIGRATION = "PREF_DONE_MIGRATION";

    /// <summary>Under which name each is remembered once it is done, and the stars that a song needs for it; none for events that are no song's.</summary>
    private static readonly (string Name, string Event, int? Stars)[] migratedEvents =
    [
        ("MigratedPassTutorial", "event_tutorial_discover_button_shown", null), ("MigratedDoneDemogSurvey", "demographic_survey", null),
        ("MigratedSongUnlock", "song_unlock", 0), ("MigratedUniqueSongStart", "unique_song_start", 0), ("MigratedUniqueSongEnd", "unique_song_end", 3),
        ("MigratedSongStart", "song_start", 0), ("MigratedSongResult", "song_result", 0), ("MigratedSongClick", "song_click", 0),
        ("MigratedSongAp", "song_ap", 0), ("MigratedMeStart", "me_start", 1), ("MigratedMeResult", "me_result", 1), ("MigratedSongEnd", "song_end", 3),
    ];

    public static void MigrateEvents(string version = GameConsts.VERSION)
    {
        var isNewer = Version.Parse(version) > Version.Parse(Preferences.GetText(PREF_LAST_APP_VERSION, "0.0"));
        if (isNewer && PlayerDataService.Instance.isTutorialDone)
        {
            foreach (var (name, eventName, stars) in migratedEvents)
            {
                var done = Preferences.GetText(PREF_DONE_MIGRATION);
                if (done.Split(',').Contains(name)) continue;
                if (stars is { } needed) MigrateSongs(eventName, needed);
                else if (AnalyticsHelper.GetAccumulatedCount(eventName) > 1 && !IsInDatabase(eventName)) SQLiteTableEvent.Insert(eventName);
                Preferences.SetText(PREF_DONE_MIGRATION, $"{done},{name}");
            }
        }
        Preferences.SetText(PREF_LAST_APP_VERSION, version);
    }

    private static void MigrateSongs(string eventName, int stars)
    {
        var stored = new SQLiteService { IsReadOnly = true }.ExecuteQuery($"SELECT song_id, song_trove_id FROM {eventName}");
        var known = stored.rows.Select(static row => string.IsNullOrWhiteSpace(row[0]) ? row[1] : row[0]).ToHashSet();
        SQLiteTableEvent.Insert(eventName, [.. PlayerDataService.Instance.GetPlayerData().SongData.Values
            .Where(song => song.star >= stars && !known.Contains(song.troveId) && !known.Contains(song.id.ToString(CultureInfo.InvariantCulture)))
            .Select(static song => new Dictionary<string, object?> { ["song_id"] = song.id, ["song_trove_id"] = song.troveId })]);
    }

    private static bool IsInDatabase(string eventName) => new SQLiteService { IsReadOnly = true }
        .ExecuteQuery("SELECT COUNT(*) > 0 FROM OtherEvents WHERE name = $1", eventName).GetIntValueInRow(0, 0) > 0;
}
