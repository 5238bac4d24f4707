using System.Text;
using System.Text.Json;
using Stage.Storage;

namespace Game.Content;

/// <summary>Keeps the first page of playlists, for when the service does not answer. Some ship with the game.</summary>
public static class CachePlaylistService
{
    private const string CACHE_PLAYLIST_SUFFIX = ".playlist";

    public static void SavePurePlaylist(string playlist, SearchSongResponse response)
    {
        // Later changes to the songs are the game's own.
        FileService.Write(FileOf(playlist), JsonMapper.Write(response));
    }

    /// <summary>What was kept last, else what ships; null when there is neither.</summary>
    public static Task<SearchSongResponse?> GetCachedPurePlaylist(string playlist) => Task.Run(() =>
        Read(FileUtilities.LoadFile(FileOf(playlist))) ?? Read(Resources.Bytes($"{TroveConstant.EMBEDDED_PLAYLIST_FOLDER_NAME}/{FileOf(playlist)}")));

    private static string FileOf(string playlist) => Utils.ToFileName(playlist) + CACHE_PLAYLIST_SUFFIX;

    private static SearchSongResponse? Read(byte[]? bytes)
    {
        try
        {
            return bytes == null ? null : JsonMapper.Read<SearchSongResponse>(Encoding.UTF8.GetString(bytes));
        }
        catch (JsonException error)
        {
            TroveDebug.Warning("Load embedded playlist encountered an error: " + error.Message);
            return null;
        }
    }
}
