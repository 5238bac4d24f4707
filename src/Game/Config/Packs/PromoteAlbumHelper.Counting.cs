using Stage.Storage;

namespace Game.Config;

// When an album is shown: once for each step of songs or levels that the player has passed, until they follow it.
public static partial class PromoteAlbumHelper
{
    private const string SongStarts = "count_shown_album_ss_", Levels = "count_shown_album_lv_", Followed = "has_shown_album_";

    public static bool HasShownAlbum(string albumId) => Preferences.GetInt(Followed + albumId) == 1;

    public static void SetShowAlbum(string albumId) => Preferences.SetInt(Followed + albumId, 1);

    /// <summary>Whether the album is due after so many started songs. Steps that were passed together count as one.</summary>
    public static bool CheckSongStart(string album, int songStart) => IsDue(SongStarts + album, GetAlbumConfig(album)?.songStart, songStart);

    public static bool CheckLevel(string album, int level) => IsDue(Levels + album, GetAlbumConfig(album)?.level, level);

    private static bool IsDue(string key, List<int>? steps, int reached)
    {
        var passed = (steps?.FindLastIndex(step => step <= reached) ?? -1) + 1;
        if (passed == 0 || Preferences.GetInt(key) >= passed) return false;
        Preferences.SetInt(key, passed);
        return true;
    }
}
