using Game.Analytics;
using Game.Kit;
using Game.Profile;
using Stage.Storage;
using Stage.Ui;

namespace Game.Playlists;

/// <summary>Says a few words about playlists where something is new to the player, each only once on a device.</summary>
public static class PlaylistTutorial
{
    internal const string PREF_USER_COMPLETE_SELECT_PLAYLIST = "playlistTutorialSelect", PREF_USER_COMPLETE_SAVE_PLAYLIST = "playlistTutorialSave",
        PREF_USER_COMPLETE_PLAY_PLAYLIST = "playlistTutorialPlay", PREF_USER_COMPLETE_SHUFFLE_PLAYLIST = "playlistTutorialShuffle";

    private const string PREF_NAME_USER_COMPLETE_ADD_PLAYLIST = "playlistTutorialAdd", PREF_NAME_CACHE_DAYDIFF = "playlistDaydiff";

    /// <summary>Over the button that puts a song into a playlist; not yet on the day on which the player first sees that button.</summary>
    public static void TutorialAddToPlaylist(Box rect)
    {
        if (Preferences.Has(PREF_NAME_USER_COMPLETE_ADD_PLAYLIST)) return;
        var (first, today) = (Preferences.GetInt(PREF_NAME_CACHE_DAYDIFF, -1), PlayerDataService.Instance.install_day_0h);
        if (first < 0) Preferences.SetInt(PREF_NAME_CACHE_DAYDIFF, today);
        else if (first < today) ShowOnce(PREF_NAME_USER_COMPLETE_ADD_PLAYLIST, rect, "Playlist.Hint.Add", "add_song_playlist_popup");
    }

    /// <param name="reported">The event that tells of it, without what happened; empty for none.</param>
    /// <param name="isBelow">The words stand below the target, even where there is room above.</param>
    /// <returns>False when the player knows it.</returns>
    internal static bool ShowOnce(string key, Box target, Words words, string reported = "", bool isBelow = false)
    {
        if (Preferences.Has(key)) return false;
        Preferences.SetInt(key, 1);
        Guide.Hint(target, words, () => Report("_click"), isBelow);
        Report("_shown");
        return true;

        void Report(string what)
        {
            if (reported.Length > 0) AnalyticsHelper.Instance.LogNormalAnalytic(reported + what);
        }
    }
}
