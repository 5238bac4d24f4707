using Stage.Device;
using Stage.Storage;

namespace Game.Content;

/// <summary>The core of the content client: it keeps the tokens, and carries out every call to the service.</summary>
/// <remarks>
/// It lives on the game's thread, where each of its awaits comes back. The first call introduces the game to the service; one that is
/// refused because its token is out of date gets a new one and is sent once more.
/// </remarks>
public sealed partial class GameService
{
    private const string TokenKey = "@Trove_cached_token@", RefreshTokenKey = "@Trove_cached_refresh_token@", MediaKey = "@Trove_cached_base_url@";
    private const string GameIdKey = "key_game_id", ProductCodeKey = "key_product_code";
    private const string ProviderKey = "key_trove_cdn_provider", FrameDownloaderKey = "key_trove_cdn_engine_downloader";
    private const string TokenHeader = "x-access-token";

    private readonly RestAPIHandlerAsync api = new();
    private readonly LogService log;

    public GameService(LogService log)
    {
        this.log = log;
        MediaBaseUrl = Preferences.GetText(MediaKey);
        api.SetHeader("version", TroveConstant.VERSION);
        api.SetHeader("Cookie", "bundleID=" + AppFolders.AppName);
        api.SetHeader(TokenHeader, CurrentToken);
        api.SetHeader("cdn-provider", CDNProvider);
    }

    /// <summary>Names the game to the service. Without one no call is made.</summary>
    public string AccessKey { get; internal set; } = "";

    public bool HasAccessKey => AccessKey.Length > 0;

    /// <summary>The service's base address; empty until the first call looks for it.</summary>
    public string Endpoint { get; private set; } = "";

    /// <summary>Where media are fetched from, with a slash at the end.</summary>
    public string MediaBaseUrl { get; private set; }

    public string GameName { get; private set; } = "";

    public string GameId => Preferences.GetText(GameIdKey);

    public string ProductCode => Preferences.GetText(ProductCodeKey);

    /// <summary>The language in which the service should answer.</summary>
    public string Language { get; } = DeviceLanguage.Tag;

    /// <summary>Who is to deliver the media: "aws" or "flex". The service hears of it, and names the address.</summary>
    public string CDNProvider
    {
        get => Preferences.GetText(ProviderKey, "aws");
        set
        {
            Preferences.SetText(ProviderKey, value);
            api.SetHeader("cdn-provider", value);
        }
    }

    /// <summary>Files are fetched frame by frame.</summary>
    public bool UseEngineDownloader
    {
        get => Preferences.GetInt(FrameDownloaderKey) > 0;
        set => Preferences.SetInt(FrameDownloaderKey, value ? 1 : 0);
    }

    /// <summary>Which files of songs were kept under which name.</summary>
    public CacheSongService SongFiles { get; } = new();

    private static string CurrentToken => Preferences.GetText(TokenKey);

    private static string RefreshToken => Preferences.GetText(RefreshTokenKey);
}
