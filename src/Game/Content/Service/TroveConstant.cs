using Game.Services;
using Stage.Storage;

namespace Game.Content;

/// <summary>Where the content service is, and how it is spoken to.</summary>
public static class TroveConstant
{
    public const string VERSION = "4.2.4";
    public const int SONG_PER_PAGE = 50, ARTIST_PER_PAGE = 50;
    public const string EMBEDDED_MUSIC_FOLDER_NAME = "EmbeddedMusicFiles", EMBEDDED_PLAYLIST_FOLDER_NAME = "EmbeddedPlaylists";

    /// <summary>The path of the service on the game's own server.</summary>
    private const string OwnPath = "content/v4";

    // The first is used unless the game is told to switch to another.
    private static readonly string[] Environments = ["SongServiceUrl", "SongServiceUrlStaging", "SongServiceUrlQC", "SongServiceUrlDev"];

    /// <summary>The base address of the backup for media; empty when there is none.</summary>
    public static string BACKUP_CDN_DOWNLOAD_BASE_URL => Settings.Get("SongServiceBackupUrl", "");

    /// <summary>Whether a call has a chance: the server inside the game is always there, others need a network.</summary>
    public static bool IsWithinReach =>
        (Settings.Get(Environments[0]) ?? Settings.Get("ServerUrl")) is { Length: > 0 } set ? Utils.CanReach(set) : OwnServer.Start != null;

    /// <summary>The address that a setting names, else that of the game's own server, which starts for it.</summary>
    public static async Task<string> FindEndpoint()
    {
        if (Settings.Get(Environments[0]) is { Length: > 0 } set) return set.TrimEnd('/');
        return await OwnServer.Address() is { Length: > 0 } own ? own + OwnPath : "";
    }

    /// <summary>Only addresses from the settings, and the game's own server, may be told an access key.</summary>
    public static async Task<bool> IsValidEndpoint(string endpoint) =>
        endpoint.Length > 0 && (endpoint == await FindEndpoint() || Environments.Any(name => Settings.Get(name)?.TrimEnd('/') == endpoint));
}
