using Stage.Drawing;
using Stage.Storage;

namespace Game.App;

/// <summary>
/// Shares what was loaded by address: requests, pictures and sprites for avatars, packs and the like. Whoever asks again
/// gets it at once, and those who ask while it loads wait for the same download.
/// </summary>
public sealed class ResourceLoaderManager : Singleton<ResourceLoaderManager>
{
    private const float Patience = 5;
    private const int Tries = 3;

    private readonly Dictionary<string, Picture> dicTextureLoader = [];
    private readonly Dictionary<string, Sprite> dicSpriteLoader = [];
    private readonly Dictionary<string, List<Action<Sprite>>> dicWait = [];

    /// <summary>The finished request of that address, if it brought a result.</summary>
    public WWW? GetWWW(string? url) => string.IsNullOrEmpty(url) ? null : DownloadFileUtil.Instance.GetShared(url);

    /// <summary>Keeps a finished request; one with an error is not worth keeping.</summary>
    public void AddWWW(string key, WWW? request)
    {
        if (request is not null && string.IsNullOrEmpty(request.error))
            DownloadFileUtil.Instance.Shared[key] = request;
    }

    public void ClearWWW(string url) => DownloadFileUtil.Instance.Shared.Remove(url);

    /// <summary>Forgets a picture. Its memory is free again once nothing shows it any more.</summary>
    public void RemoveTexture(string key)
    {
        if (!dicTextureLoader.Remove(key))
            LogV2.Log("Unload Resource Not Find");
        dicSpriteLoader.Remove(key);
        ClearWWW(key);
    }

    /// <summary>Gets a picture from the web.</summary>
    /// <param name="needRetry">Starts over so many times before it gives up.</param>
    /// <param name="wait">Seconds before it begins.</param>
    public void DownLoadTexture(string? url, Action<Picture>? callback, Action? error = null, bool needRetry = false, int maxRetry = 3, float wait = 0)
    {
        if (string.IsNullOrEmpty(url))
        {
            error?.Invoke();
            return;
        }
        if (dicTextureLoader.TryGetValue(url, out var known))
        {
            callback?.Invoke(known);
            return;
        }
        // Fetched before as something else than a picture.
        if (GetWWW(url) is { type: not WWWType.Texture })
            ClearWWW(url);
        DownloadFileUtil.Instance.OnDownloadFile<Picture>(url, request =>
        {
            if (request?.texture is { } picture)
            {
                dicTextureLoader[url] = picture;
                callback?.Invoke(picture);
            }
            else if (needRetry && maxRetry > 0)
            {
                LogV2.Log("retry: " + (maxRetry - 1));
                DownLoadTexture(url, callback, error, needRetry, maxRetry - 1, wait);
            }
            else
            {
                error?.Invoke();
            }
        }, null, Patience, Tries, wait);
    }

    /// <summary>Gets a picture as a sprite: the square in its middle, or all of it.</summary>
    /// <param name="callback">Not called when the picture cannot be had; the next call then tries again.</param>
    public void DownloadSprite(string? url, Action<Sprite>? callback, bool keepSize = false)
    {
        if (string.IsNullOrEmpty(url))
            return;
        if (dicSpriteLoader.TryGetValue(url, out var known))
        {
            callback?.Invoke(known);
            return;
        }
        if (dicWait.TryGetValue(url, out var waiting))
        {
            if (callback != null)
                waiting.Add(callback);
            return;
        }

        dicWait[url] = waiting = callback == null ? [] : [callback];
        DownLoadTexture(url, picture =>
        {
            var sprite = new Sprite(picture, keepSize ? null : MiddleOf(picture));
            dicSpriteLoader[url] = sprite;
            dicWait.Remove(url);
            foreach (var call in waiting)
                call(sprite);
        }, () => dicWait.Remove(url));
    }

    /// <summary>Gets a whole picture as a sprite, and keeps it as a file of the device when asked to.</summary>
    public void DownloadSpriteDefault(string? url, Action<Sprite>? callback, bool cacheLocal = false)
    {
        if (string.IsNullOrEmpty(url))
            return;
        var file = FileNameOf(url);
        var isLocal = cacheLocal && CheckExistCacheFile(file);
        if (isLocal)
            url = GetPathFileCache(file);
        if (dicSpriteLoader.TryGetValue(url, out var known))
        {
            callback?.Invoke(known);
            return;
        }
        DownLoadTexture(url, picture =>
        {
            var sprite = new Sprite(picture);
            dicSpriteLoader[url] = sprite;
            if (cacheLocal && !isLocal)
                SaveToLocalCacheFile(picture, file);
            callback?.Invoke(sprite);
        });
    }

    /// <summary>Writes a picture, aside.</summary>
    public void SaveToLocalCacheFile(Picture tex, string file)
    {
        var path = PathOf(file);
        Task.Run(() =>
        {
            try
            {
                SafeFile.Write(path, tex.EncodePng());
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                LogV2.LogWarning($"{file} is not kept on the device: {exception.Message}");
            }
        });
    }

    public bool CheckExistCacheFile(string file) => File.Exists(PathOf(file));

    public string GetPathFileCache(string file) => "file://" + PathOf(file);

    private static string PathOf(string file) => FileUtilities.GetWritablePath(file.Contains(".png", StringComparison.Ordinal) ? file : file + ".png");

    /// <summary>The last part of an address.</summary>
    private static string FileNameOf(string url) => R2_Address.WithoutSecrets(url).Split('\\', '/')[^1];

    private static PixelArea MiddleOf(Picture picture)
    {
        var side = Math.Min(picture.Width, picture.Height);
        return new PixelArea(picture.Width / 2 - side / 2, picture.Height / 2 - side / 2, side, side);
    }
}
