using System.IO.Compression;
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
    {
        this.request = request;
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

    /// <summary>The archive of data that a bundle is; the caller disposes of it.</summary>
    public ZipArchive? assetBundle =>
        Is("assetbundle", WWWType.Assetbundle) && Given("assetbundle")?.Bytes is { } archive ? new ZipArchive(new MemoryStream(archive, writable: false)) : null;

    public static WWW Get<T>(string url) => new(url, GetRequestType(typeof(T)));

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
