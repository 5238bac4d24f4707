using Stage.Web;

namespace Game.Services;

/// <summary>Files that players leave at the game's server for others, or for those who look after the game.</summary>
public static class FirebaseStorageService
{
    public const string playlistsPath = "playlists/", REMOTE_GMTOOL_PATH = "remoteGmtool/";

    private const string Extension = ".json";

    public static void UploadPlaylist(string id, byte[] contentBytes, Action<bool>? callback) => Upload(playlistsPath + id + Extension, contentBytes, callback);

    /// <param name="callback">Told the text; null when there is none.</param>
    public static void DownloadPlaylist(string id, Action<string?> callback) => Download(playlistsPath + id + Extension, callback);

    public static void UploadRemoteLogs(string device, byte[] contentBytes, Action<bool>? callback) => Upload(REMOTE_GMTOOL_PATH + device + Extension, contentBytes, callback);

    private static async void Upload(string path, byte[] content, Action<bool>? callback)
    {
        var address = await OwnServer.Address().ConfigureAwait(false);
        using var request = WebRequest.Put(address + "files/" + path, content).WithHeader("X-Account-Token", ParseCloudClient.AccountToken);
        await request.Send().Finished.ConfigureAwait(false);
        var isDone = request.Error == null;
        if (!isDone) LogV2.LogError(LogV2Type.HTTP_REQUEST, $"{path}: {request.Error}");
        if (callback != null) MainThread.Do(() => callback(isDone));
    }

    private static async void Download(string path, Action<string?> callback)
    {
        var address = await OwnServer.Address().ConfigureAwait(false);
        using var request = WebRequest.Get(address + "files/" + path);
        await request.Send().Finished.ConfigureAwait(false);
        var text = request.Error == null ? request.Text : null;
        MainThread.Do(() => callback(text));
    }
}
