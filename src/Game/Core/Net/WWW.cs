using System.Globalization;
using Game.App;
using Stage;
using Stage.Routines;
using Stage.Web;

namespace Game.Core;

/// <summary>
/// A request whose kind of result is fixed when it is made, and which a routine can wait for.
/// It starts at once. A getter of another kind warns and answers with nothing.
/// </summary>
public sealed partial class WWW : IWait, IDisposable
{
    private readonly WebRequest? request;
    private readonly Task finished;
    private readonly string? cacheFile;

    public WWW(string url, WWWType type)
        : this(WebRequest.Get(url), type)
    {
        if (!Enum.IsDefined(type))
            Warn("not supported type: " + type);
    }

    /// <summary>Posts raw bytes.</summary>
    public WWW(string url, byte[] postData, IEnumerable<KeyValuePair<string, string>>? headers = null)
        : this(WithHeaders(WebRequest.Post(url, postData), headers), WWWType.Normal)
    {
    }

    public WWW(WebRequest? request, WWWType type)
        : this(request, type, cacheFile: null)
    {
    }

    private WWW(WebRequest? request, WWWType type, string? cacheFile)
    {
        this.request = request;
        this.cacheFile = cacheFile;
        this.type = type;
        if (request is null)
            Warn("request should not null");

        finished = request is null ? Task.CompletedTask : Finish(request.Send());
    }

    public WWWType type { get; }

    public bool isDone => finished.IsCompleted;

    bool IWait.IsOver => isDone;

    /// <summary>From 0 to 1.</summary>
    public float progress => Given("progress")?.Progress ?? 0;

    /// <summary>Null after a success and while it runs.</summary>
    public string? error => Given("error") is { } given ? given.Error ?? decodingError : "";

    public string url => Given("url")?.Url ?? "";

    public string text => Is("text", WWWType.Normal, WWWType.Bytes) ? Given("text")?.Text ?? "" : "";

    public byte[]? bytes => Given("bytes")?.Bytes;

    public long bytesDownloaded => Given("bytesDownloaded")?.BytesReceived ?? 0;

    /// <summary>What the server announced; 0 when it did not.</summary>
    public long size => request?.Size ?? 0;

    public AssetBundle? assetBundle => Is("assetbundle", WWWType.Assetbundle) && Given("assetbundle") is not null ? bundle : null;

    public static WWW Get<T>(string url) => new(url, GetRequestType(typeof(T)));

    /// <summary>Takes a bundle from the device when that version of it was downloaded before.</summary>
    public static WWW LoadFromCacheOrDownload(string url, string hash, float patience = 30)
    {
        var file = BundleCache.FileOf(url, hash);
        return File.Exists(file)
            ? new WWW("file://" + file, WWWType.Assetbundle)
            : new WWW(WebRequest.Get(url).WithPatience(patience), WWWType.Assetbundle, file);
    }

    /// <inheritdoc cref="LoadFromCacheOrDownload(string, string, float)"/>
    public static WWW LoadFromCacheOrDownload(string url, int version, float patience = 30) =>
        LoadFromCacheOrDownload(url, version.ToString(CultureInfo.InvariantCulture), patience);

    public static string UnEscapeURL(string text) => Uri.UnescapeDataString(text);

    public void Dispose() => Given("dispose")?.Dispose();

    private static WebRequest WithHeaders(WebRequest request, IEnumerable<KeyValuePair<string, string>>? headers)
    {
        foreach (var (name, value) in headers ?? [])
            request.WithHeader(name, value);

        return request;
    }

    private static void Warn(string text) => Log.Warning("web", text);

    private WebRequest? Given(string getter)
    {
        if (request is null)
            Warn("WebRequest null while " + (getter == "dispose" ? "" : "get ") + getter);

        return request;
    }

    private bool Is(string value, params ReadOnlySpan<WWWType> allowed)
    {
        if (request is null || allowed.Contains(type))
            return true;

        Warn($"Error: Request type: {type} not match with getting value: {value}");
        return false;
    }
}
