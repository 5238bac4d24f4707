using System.Collections.Concurrent;
using System.Net;
using System.Text;
using Game.Content;
using Game.Core;

namespace Game.Tests.Content;

/// <summary>A content service of 45 songs, one of which makes no sense. It counts what it is asked and can be told to refuse.</summary>
internal sealed class ContentServer : TestServer
{
    public const int Songs = 45, FileSize = 524_288;

    private const string Root = "/content/v4";
    private int tokens;

    /// <summary>Paths with their queries, without the introduction of the game.</summary>
    public ConcurrentQueue<string> Asked { get; } = new();

    public int Welcomes => tokens;

    /// <summary>However many are asked for.</summary>
    public int MostPerPage { get; set; } = 100;

    /// <summary>Calls with tokens before this one are refused.</summary>
    public int OldestToken { get; set; }

    /// <summary>The status of requests for files.</summary>
    public int FileStatus { get; set; } = 200;

    /// <summary>Files break off in the middle.</summary>
    public bool IsBreaking { get; set; }

    /// <summary>What comes instead of licences: nothing.</summary>
    public bool IsLicenceBroken { get; set; }

    public HashSet<string> Licensed { get; } = [];

    /// <summary>The step that the last call said it belongs to.</summary>
    public string TraceParent { get; private set; } = "";

    protected override async Task Serve(HttpListenerRequest request, HttpListenerResponse response)
    {
        var path = request.Url!.AbsolutePath;
        if (path is Root + "/init" or Root + "/refresh")
        {
            // Slow enough for calls to overtake each other.
            await Task.Delay(30);
            var token = Interlocked.Increment(ref tokens);
            Reply(response, new InitResponse { game = "test", media = Address + "media", token = "token" + token, refresh_token = "again" + token });
            return;
        }
        Asked.Enqueue(request.Url.PathAndQuery);
        if (request.Headers["traceparent"] is { } parent)
        {
            // This service's clock is an hour ahead, and it wants to hear of one trace in three.
            var now = DateTimeOffset.UtcNow.AddHours(1).ToUnixTimeMilliseconds().ToString();
            TraceParent = parent;
            response.Headers["x-honeycomb-timestamp-client-sent"] = request.Headers["x-honeycomb-timestamp-client-sent"];
            response.Headers["x-honeycomb-timestamp-server-received"] = response.Headers["x-honeycomb-timestamp-server-sent"] = now;
            response.Headers["x-honeycomb-sampling-status"] = "true";
            response.Headers["x-honeycomb-sampling-value"] = "3";
        }
        if (path.StartsWith("/media")) Send(response);
        else if (path.StartsWith("/backup")) response.Close(new byte[FileSize], willBlock: false);
        else if (int.Parse((request.Headers["x-access-token"] ?? "").Replace("token", "0")) < OldestToken) Refuse(response, 401);
        else if (path == Root + "/search") Reply(response, Page(request));
        else if (path.StartsWith(Root + "/song/")) Reply(response, Song(path.Split('/')[^1]));
        else if (path == Root + "/license" && !IsLicenceBroken) Reply(response, new LicenseCheckResponse { data = [.. Licensed], total = Licensed.Count });
        else Refuse(response, 500);
    }

    private SearchSongResponse Page(HttpListenerRequest request)
    {
        var (start, size) = (int.Parse("0" + request.QueryString["page_token"]), Math.Min(MostPerPage, int.Parse(request.QueryString["limit"]!)));
        var next = start + size < Songs ? (start + size).ToString() : "";
        return new SearchSongResponse
        {
            total = Songs,
            paging = new Paging { next = next, cursors = new Paging.Cursor { after = next } },
            data = [.. Enumerable.Range(start, Math.Min(size, Songs - start)).Select(static i => new SongData
            {
                id = "song" + i, name = "Song " + i, version = "Original", artists = [new Artist { id = "a", name = "Ann" }],
                song_params = [new SongParam { key = "id", value = i == 7 ? "seven" : (1000 + i).ToString() }, new SongParam { key = "name", value = "Song " + i }],
            })],
        };
    }

    private static SingleSongResponse Song(string id) => new()
    {
        id = id, name = id, contents = [new Game.Content.Content { id = "c1", slot_id = TroveHelper.Instance.CurrentBGMSlotId, content_url = id + "/audio.ogg", file_type = "ogg" }],
    };

    private void Send(HttpListenerResponse response)
    {
        response.StatusCode = FileStatus;
        if (!IsBreaking)
        {
            response.Close(FileStatus == 200 ? new byte[FileSize] : [], willBlock: false);
            return;
        }
        response.ContentLength64 = FileSize;
        response.OutputStream.Write(new byte[FileSize / 2]);
        response.Abort();
    }

    private static void Reply<T>(HttpListenerResponse response, T record) => response.Close(Encoding.UTF8.GetBytes(JsonMapper.Write(record)), willBlock: false);

    private static void Refuse(HttpListenerResponse response, int status)
    {
        response.StatusCode = status;
        response.Close();
    }
}
