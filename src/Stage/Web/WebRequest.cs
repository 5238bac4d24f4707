using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Stage.Routines;

namespace Stage.Web;

/// <summary>
/// One request to a web address or a local file (file://). It always answers: sooner or later <see cref="IsOver"/>
/// holds, with the bytes or with an <see cref="Error"/>. Certificates are checked. Every member may be read while it runs.
/// </summary>
/// <remarks>
/// A routine can yield it. Pictures and sounds come out of <see cref="Bytes"/> with <see cref="Drawing.Picture.TryDecode"/> and
/// <see cref="Sound.Clip.DecodeAsync"/>.
/// </remarks>
public sealed partial class WebRequest : IWait, IDisposable
{
    /// <summary>The error of a request that lost its patience.</summary>
    public const string TimedOut = "Request timed out";

    private const string filePrefix = "file://";
    private const int FirstBufferSize = 64 * 1024;
    private const int LargestReserve = 16 << 20;

    private static readonly HttpClient client = new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.All,
        ConnectTimeout = TimeSpan.FromSeconds(15),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })
    {
        // Each request watches its own silence instead: a long song may take its time.
        Timeout = Timeout.InfiniteTimeSpan,
    };

    private readonly HttpRequestMessage? message;
    private readonly CancellationTokenSource cancel = new();
    private readonly TaskCompletionSource over = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private HttpResponseHeaders? replied;
    private long received;
    private long expected = -1;
    private byte[]? bytes;
    private volatile bool isSent;
    private volatile bool isOver;

    private WebRequest(HttpMethod method, string url, HttpContent? content)
    {
        Url = url;
        if (!url.StartsWith(filePrefix, StringComparison.OrdinalIgnoreCase) && Uri.TryCreate(url, UriKind.Absolute, out var address))
            message = new HttpRequestMessage(method, address) { Content = content };
    }

    public string Url { get; }

    /// <summary>How long nothing may arrive before the request gives up. A slow answer that goes on arriving has all the time it wants.</summary>
    public TimeSpan Patience { get; private set; } = TimeSpan.FromSeconds(30);

    public bool IsOver => isOver;

    /// <summary>A routine that waits for a request nobody has sent would wait for ever.</summary>
    bool IWait.IsOver => isSent ? isOver : throw new InvalidOperationException($"Call Send before waiting for {Url}.");

    /// <summary>Why there is no result; null after a success and while it runs.</summary>
    public string? Error { get; private set; }

    /// <summary>The server was not reached, or fell silent. An answer that refuses is not one of these.</summary>
    public bool IsNetworkError { get; private set; }

    /// <summary>The status the server answered with, such as 404; 0 before that.</summary>
    public int Status { get; private set; }

    /// <summary>The body, that of a refusal too; null until the request is over.</summary>
    public byte[]? Bytes => isOver ? bytes : null;

    /// <summary>The first value of a header of the answer; empty when it has none.</summary>
    public string ReplyHeader(string name) => replied?.TryGetValues(name, out var values) == true ? values.First() : "";

    public string Text => Bytes is { } body ? Encoding.UTF8.GetString(body) : "";

    public long BytesReceived => Interlocked.Read(ref received);

    /// <summary>How many bytes the server announced; null when it did not.</summary>
    public long? Size => Interlocked.Read(ref expected) is >= 0 and var size ? size : null;

    /// <summary>From 0 to 1. Without an announced size it still grows with every byte, so that it shows whether data flows.</summary>
    public float Progress
    {
        get
        {
            if (isOver)
                return 1;

            var soFar = (double)BytesReceived;
            return (float)(Size is > 0 and var size ? Math.Min(1, soFar / size) : soFar / (soFar + 1_000_000));
        }
    }

    /// <summary>Ends when the request is over, whatever came of it.</summary>
    public Task Finished => over.Task;

    public static WebRequest Get(string url) => new(HttpMethod.Get, url, null);

    public static WebRequest Post(string url, byte[] body, string contentType = "application/octet-stream") => new(HttpMethod.Post, url, Body(body, contentType));

    public static WebRequest Put(string url, byte[] body, string contentType = "application/octet-stream") => new(HttpMethod.Put, url, Body(body, contentType));

    private static ByteArrayContent Body(byte[] body, string contentType)
    {
        var content = new ByteArrayContent(body);
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        return content;
    }

    public static WebRequest PostForm(string url, IEnumerable<KeyValuePair<string, string>> fields) =>
        new(HttpMethod.Post, url, new FormUrlEncodedContent(fields));

    /// <summary>Sends a file, with other fields beside it, as a web page's form does.</summary>
    public static WebRequest PostFile(string url, string field, string fileName, byte[] file, IEnumerable<KeyValuePair<string, string>>? fields = null)
    {
        var form = new MultipartFormDataContent { { new ByteArrayContent(file), field, fileName } };
        foreach (var (name, value) in fields ?? [])
            form.Add(new StringContent(value), name);

        return new WebRequest(HttpMethod.Post, url, form);
    }

    public WebRequest WithHeader(string name, string value)
    {
        if (message is null)
            return this;

        // Headers about the body live on the body.
        if (!message.Headers.TryAddWithoutValidation(name, value) && message.Content is { } content)
        {
            content.Headers.Remove(name);
            content.Headers.TryAddWithoutValidation(name, value);
        }

        return this;
    }

    public WebRequest WithPatience(double seconds)
    {
        Patience = TimeSpan.FromSeconds(seconds);
        return this;
    }

    /// <summary>Starts the request on other threads.</summary>
    public WebRequest Send()
    {
        if (isSent)
            throw new InvalidOperationException($"The request to {Url} was sent before; make a new one.");

        isSent = true;
        _ = Task.Run(Run);
        return this;
    }

    public void Abort() => cancel.Cancel();

    /// <summary>Also aborts a request that still runs.</summary>
    public void Dispose()
    {
        Abort();
        bytes = null;
    }
}
