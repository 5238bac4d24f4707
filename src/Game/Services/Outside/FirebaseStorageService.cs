using Stage.Web;

namespace Game.Services;

/// <summary>Files that players leave at the game's server for others, or for those who look after the game.</summary>
public static class FirebaseStorageService
{
    public const string playlistsPath = "playlists/", REMOTE_GMTOOL_PATH = "remoteGmtool/";

    private const string Extension = ".json";

    public static void UploadPlaylist(string id, byte[] contentBytes, Action<bool> callback) =>
        MainThread.Answer(Upload(playlistsPath + id + Extension, contentBytes), callback);

    /// <param name="callback">Told the text; null when there is none.</param>
    public static void DownloadPlaylist(string id, Action<string?> callback) => MainThread.Answer(Download(playlistsPath + id + Extension), callback);

    public static Task<bool> UploadRemoteLogs(string device, byte[] contentBytes) => Upload(REMOTE_GMTOOL_PATH + device + Extension, contentBytes);

    private static async Task<bool> Upload(string path, byte[] content)
    {
        var address = await OwnServer.Address().ConfigureAwait(false);
        using var request = WebRequest.Put(address + "files/" + path, content).WithHeader("X-Account-Token", ParseCloudClient.AccountToken);
        await request.Send().Finished.ConfigureAwait(false);
        if (request.Error != null) LogV2.LogError(LogV2Type.HTTP_REQUEST, $"{path}: {request.Error}");
        return request.Error == null;
    }

    private static async Task<string?> Download(string path)
    {
        var address = await OwnServer.Address().ConfigureAwait(false);
        using var request = WebRequest.Get(address + "files/" + path);
        await request.Send().Finished.ConfigureAwait(false);
        return request.Error == null ? request.Text : null;
    }
}
