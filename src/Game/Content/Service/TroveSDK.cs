using System.Text;
using Game.Services;
using Stage.Nodes;

namespace Game.Content;

/// <summary>The content client's public face: searches, single songs, files and licences of the service.</summary>
/// <remarks>Each operation answers through one of its callbacks, once and on the game's thread. A fault in a callback stays with the game.</remarks>
public sealed class TroveSDK : MonoSingleton<TroveSDK>
{
    private const string OVERRIDE_SONG_DATA = "trove_override_song_data", CDN = "trove_cdn", USE_ENGINE_DOWNLOADER = "trove_engine_downloader";
    private const string FlexProvider = "1";

    public TroveSDK()
    {
        var setting = TroveSetting.Load();
        TroveDebug.IsDebuggable = setting.debuggable;
        GameService = new GameService(new LogService { IsEnabled = setting.enableFirebaseAnalytics }) { AccessKey = setting.accessKey };
        if (Remote(OVERRIDE_SONG_DATA) is { Length: > 0 } coded) SetOverrideData(coded);
        if (Remote(CDN) is { Length: > 0 } provider) GameService.CDNProvider = provider == FlexProvider ? "flex" : "aws";
        if (bool.TryParse(Remote(USE_ENGINE_DOWNLOADER), out var isByFrames)) GameService.UseEngineDownloader = isByFrames;
    }

    public GameService GameService { get; }

    public InitState CurrentInitState => GameService.State;

    public CacheSongService GetCacheSongData() => GameService.SongFiles;

    public TroveSearchAction SearchSong(string keyword) => new TroveSearchAction(this).Keyword(keyword);

    public TroveSearchAction SearchPlaylist(string playlist) => new TroveSearchAction(this).InPlaylist(playlist);

    public TroveSearchAction SearchSong_ByIds(List<string> ids) => new TroveSearchAction(this).SongIds(ids);

    public TroveSearchAction SearchSong_ByGenre(string genre) => SearchSong(genre).Type(TroveSearchType.GENRE);

    public TroveSearchAction SearchSong_ByArtistId(string id) => SearchSong(id).Type(TroveSearchType.ARTIST_ID);

    public TroveSearchAction SearchSong_ByName(string name) => SearchSong(name).Type(TroveSearchType.NAME);

    public TroveSearchAction SearchSong_ByArtistName(string name) => SearchSong(name).Type(TroveSearchType.ARTIST_NAME);

    public TroveSearchAction SearchSong_ByMood(string mood) => SearchSong(mood).Type(TroveSearchType.MOOD);

    public TroveSearchAction SearchSong_ByInstrument(string instrument) => SearchSong(instrument).Type(TroveSearchType.INSTRUMENT);

    public TroveSearchAction SearchSong_ByTag(string tag) => SearchSong(tag).Type(TroveSearchType.TAG);

    /// <summary>Songs with this value in a column.</summary>
    public TroveSearchAction SearchSong_ByParam(string key, string value) => SearchSong("").ParamKey(key).ParamValue(value);

    public TroveSearchAction SearchSong_ByWhere(string condition) => SearchSong("").Where(condition);

    public void SearchArtist(string keyword, SearchArtistType type, string pageToken, Action<string>? onError, Action<ArtistResponse>? onSuccess,
        string orderBy = "", int popularityFrom = 0, int popularityTo = 100) =>
        Answer(GameService.SearchArtist(keyword, type, popularityFrom, popularityTo, pageToken, orderBy, TroveConstant.ARTIST_PER_PAGE), onError, onSuccess);

    /// <summary>Tells which of the songs may be played.</summary>
    public void CheckLicenseByIds(List<string> ids, Action<string>? onError, Action<LicenseCheckResponse>? onSuccess) =>
        Answer(GameService.CheckLicenseBySongIds(ids), onError, onSuccess);

    /// <summary>One song with its columns and files.</summary>
    public void GetSong(string songId, Action<string>? onError, Action<SingleSongResponse>? onSuccess) =>
        Answer(GameService.GetSong(songId), onError, onSuccess);

    /// <summary>Gets a song's file: from this device when it was kept, else from the service.</summary>
    /// <param name="slotId">What the file is for.</param>
    /// <param name="contentId">One certain file of the slot; empty for the slot's own.</param>
    /// <param name="onProgress">From 0 to 1.</param>
    public void DownloadContent(string slotId, string songId, string contentId, Action<string>? onError, Action<DownloadInfo>? onSuccess, Action<float>? onProgress) =>
        Answer(GameService.DownloadContent(slotId, songId, contentId, onProgress), onError, onSuccess);

    /// <summary>Gets a picture of an artist.</summary>
    public void DownloadArtistImage(string contentUrl, Action<string>? onError, Action<DownloadInfo>? onSuccess, Action<float>? onProgress) =>
        Answer(GameService.DownloadArtistImage(contentUrl, onProgress), onError, onSuccess);

    /// <summary>Turns to another service; an empty address stands for the usual one.</summary>
    public void SubmitSwitching(string server, string accessKey, Action<string>? onError, Action<InitResponse>? onSuccess) =>
        Answer(GameService.UpdateEndpointAndAccessKey(server, accessKey), onError, onSuccess);

    /// <summary>Changes columns of the service's songs by a table that remote configuration brings, as Base64.</summary>
    internal void SetOverrideData(string coded)
    {
        var bytes = new byte[coded.Length];
        if (Convert.TryFromBase64String(coded, bytes, out var length)) GameService.SetOverrideData(Encoding.UTF8.GetString(bytes, 0, length));
        else TroveDebug.Warning("The table of song parameters is no Base64");
    }

    protected override void Noticed(AppNotice notice)
    {
        if (notice is AppNotice.Paused or AppNotice.Resumed) CustomizedStopWatch.Pause(notice == AppNotice.Paused);
    }

    private static string? Remote(string key) => ZelGDK.RemoteConfig.DictConfig.GetValueOrDefault(key)?.ToString();

    internal async void Answer<T>(Task<SdkResponse<T>> asked, Action<string>? onError, Action<T>? onSuccess) where T : class
    {
        var response = await asked;
        // Whoever asked may be gone with the game that this client belonged to.
        if (IsDestroyed) return;
        if (response.IsSuccess) Utils.InvokeCallback(onSuccess, response.Data);
        else Utils.InvokeCallback(onError, response.ErrorMessage);
    }
}
