using Game.Profile;

namespace Game.Playlists;

// What the player does with playlists. Each operation answers false, and changes nothing, when it is not allowed.
public partial class PlaylistManager
{
    internal const int LongestName = 32;

    private const string Full = "You can't have more than 100 playlists.", NoName = "Name must not be empty.",
        LongName = "Name must not exceed 32 characters long.", Gone = "Playlist does not exist.";

    /// <summary>The player wrote a name that cannot be one.</summary>
    public static bool IsAboutName(string error) => error is NoName or LongName;

    /// <param name="iconIndex">The row of its picture.</param>
    public bool AddPlaylist(string name, List<string> songIds, int iconIndex, string originalId, out string error, out string newPlaylistId)
    {
        var picture = Icons.ElementAtOrDefault(iconIndex);
        return AddPlaylist(name, songIds, picture?.iconUrl, picture?.widecardUrl, isFavorite: false, isPersistent: false, originalId, out error, out newPlaylistId);
    }

    /// <param name="originalId">The shared playlist that it is a copy of, or empty.</param>
    /// <param name="error">Why not, for the player.</param>
    public bool AddPlaylist(string name, List<string> songIds, string? iconUrl, string? widecardUrl, bool isFavorite, bool isPersistent,
        string originalId, out string error, out string newPlaylistId)
    {
        newPlaylistId = "";
        if (Count >= LimitPlaylists)
        {
            PlaylistEventTracking.LogAddPlaylistLimitReached();
            error = Full;
            return false;
        }
        if (!CheckValidName(name, out error)) return false;

        newPlaylistId = NewId();
        playlists.Add(new Playlist
        {
            id = newPlaylistId,
            name = name,
            iconUrl = iconUrl,
            widecardUrl = widecardUrl,
            songIds = [.. songIds],
            isFavorite = isFavorite,
            IsPersistent = isPersistent,
            originalId = originalId,
            timeCreated = DateTime.Now,
        });
        Tell(OnPlaylistChanged, EventType.CREATE, playlists[^1]);
        return true;
    }

    public static bool CheckValidName(string? name, out string error)
    {
        error = string.IsNullOrWhiteSpace(name) ? NoName : name.Length > LongestName ? LongName : "";
        return error.Length == 0;
    }

    public bool RenamePlaylist(string playlistId, string newName, out string error)
    {
        if (!CheckValidName(newName, out error)) return false;
        if (GetPlaylistById(playlistId) is not { } playlist)
        {
            error = Gone;
            return false;
        }
        playlist.name = newName;
        Tell(OnPlaylistChanged, EventType.RENAME, playlist);
        return true;
    }

    public bool RemovePlaylist(string id)
    {
        if (playlists.RemoveAll(playlist => playlist.id == id) == 0) return false;
        Tell(OnPlaylistChanged, EventType.DELETE, null);
        return true;
    }

    public bool AddSongToPlaylist(string playlistId, string songId)
    {
        if (GetPlaylistById(playlistId) is not { } playlist || !playlist.AddSong(songId)) return false;
        TellOfSongs(playlist, EventType.ADD_SONG);
        return true;
    }

    public bool RemoveSongFromPlaylist(string playlistId, string songId)
    {
        if (GetPlaylistById(playlistId) is not { } playlist || !playlist.RemoveSong(songId)) return false;
        TellOfSongs(playlist, EventType.REMOVE_SONG);
        return true;
    }

    /// <summary>The playlist as a text that others can read in; empty when there is none.</summary>
    public string ExportPlaylist(string playlistId) => GetPlaylistById(playlistId) is { } playlist ? new CompressedPlaylist(playlist).ToJson() : "";

    public static Playlist? ImportPlaylist(string json) => CompressedPlaylist.FromJson(json)?.Decompress();

    private void TellOfSongs(Playlist playlist, EventType type)
    {
        if (playlist.isFavorite) Tell(OnFavoritesChanged, EventType.FAVORITE_CHANGE, playlist);
        Tell(OnPlaylistChanged, type, playlist);
    }
}
