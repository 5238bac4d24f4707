using Game.Analytics;

namespace Game.Playlists;

/// <summary>Reports what players do with playlists. Each event carries its number over all runs.</summary>
public static class PlaylistEventTracking
{
    /// <summary>Where it began.</summary>
    public enum Location
    {
        song_card = 0,
        result = 1,
        playlist_menu = 2,
        my_playlist = 3,
        discovery = 4,
        playlist_category = 5,
        result_online = 6,
        discovery_tutorial = 7,
    }

    public enum PopupChoice
    {
        yes = 0,
        no = 1,
    }

    public static void LogAddSongPlaylistClick(Location location, string? songName) => Log("add_song_playlist_click", "location", location.ToString(), "song_name", songName);

    public static void LogAddSongPlaylistChose(Location location, string? songName, string? playlistName) =>
        Log("add_song_playlist_chose", "location", location.ToString(), "song_name", songName, "playlist_name", playlistName);

    public static void LogRemoveSongPlaylist(Location location, string? songName, string? playlistName) =>
        Log("remove_song_playlist", "location", location.ToString(), "song_name", songName, "playlist_name", playlistName);

    public static void LogAddSongPlaylistDone() => Log("add_song_playlist_done");

    public static void LogAddSongPlaylistExist(PopupChoice choose) => Log("add_song_playlist_exist", "result", choose.ToString());

    public static void LogAddSongLimitReached() => Log("add_song_limit_reached");

    public static void LogCreatePlaylistClick(Location location, string? songName) => Log("create_playlist_click", "location", location.ToString(), "song_name", songName);

    public static void LogCreatePlaylistSuccess(string? songName, string? playlistName, int iconId, string location)
    {
        const string name = "create_playlist_success";
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(name,
            "song_name", songName, "playlist_name", playlistName, "icon", iconId, "accumulated_count", TakeCount(name), "location", location);
    }

    public static void LogCreatePlaylistInvalid(string? songName, string? playlistName, int iconId) =>
        Log("create_playlist_invalid", "song_name", songName, "playlist_name", playlistName, "icon", iconId);

    public static void LogAddPopupShown() => Log("add_popup_shown");

    public static void LogAddPlaylistLimitReached() => Log("add_playlist_limit_reached");

    public static void LogNonstopClick(int numSongsPlaylist, string? playlistName) => Log("nonstop_click", "no_songs_playlist", numSongsPlaylist, "playlist_name", playlistName);

    public static void LogNonstopCancel() => Log("nonstop_cancel");

    public static void LogRemovePlaylistButtonClick(string? playlistName) => Log("remove_playlist_button_click", "playlist_name", playlistName);

    public static void LogRenamePlaylistButtonClick(string? playlistName) => Log("rename_playlist_button_click", "playlist_name", playlistName);

    public static void LogRenamePlaylistSuccess(string? currentName, string? newName) =>
        Log("rename_playlist_success", "current_playlist_name", currentName, "new_playlist_name", newName);

    public static void LogRenamePlaylistInvalid(string? currentName, string? newName) =>
        Log("rename_playlist_invalid", "current_playlist_name", currentName, "new_playlist_name", newName);

    public static void LogDeletePlaylistClick(string? playlistName, PopupChoice result) => Log("delete_playlist_click", "playlist_name", playlistName, "result", result.ToString());

    public static void LogSharePlaylistClick(string? playlistName) => Log("share_playlist_click", "playlist_name", playlistName);

    public static void LogCopyLinkSuccess(string? playlistName) => Log("copy_link_success", "playlist_name", playlistName);

    public static void LogSharedPlaylistPopupShown(string? playlistName, int numSongsPlaylist) =>
        Log("shared_playlist_popup_shown", "playlist_name", playlistName, "no_songs_playlist", numSongsPlaylist);

    public static void LogSharedPlaylistPopupClose() => Log("shared_playlist_popup_close");

    public static void LogSharedPlaylistPopupSaved(string? playlistName, int numSongsPlaylist) =>
        Log("shared_playlist_popup_saved", "playlist_name", playlistName, "no_songs_playlist", numSongsPlaylist);

    public static void LogOpenSharedPlaylist(string? playlistId, string? playlistName) => Log("open_shared_playlist", "playlist_id", playlistId, "playlist_name", playlistName);

    private static void Log(string name, params object?[] values) =>
        AnalyticsHelper.Instance.LogNormalAnalyticMultipleKeyValue(name, [.. values, "accumulated_count", TakeCount(name)]);

    private static int TakeCount(string name)
    {
        var count = AnalyticsHelper.GetAccumulatedCount(name);
        AnalyticsHelper.SetAccummulatedCount(name, count + 1);
        return count;
    }
}
