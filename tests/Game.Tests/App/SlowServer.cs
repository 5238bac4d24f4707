using System.Collections.Concurrent;
using System.Net;

namespace Game.Tests.App;

/// <summary>Takes its time and counts how many are being served at once.</summary>
internal sealed class SlowServer(int delay = 0) : TestServer
{
    private int serving;

    /// <summary>Milliseconds that an answer takes.</summary>
    public int Delay { get; set; } = delay;

    /// <summary>From a path to its content; without one the answer is "not found".</summary>
    public Func<string, byte[]?> Content { get; set; } = _ => null;

    public ConcurrentQueue<string> Asked { get; } = new();

    public int MostAtOnce { get; private set; }

    protected override async Task Serve(HttpListenerRequest request, HttpListenerResponse response)
    {
        var path = request.Url!.AbsolutePath;
        Asked.Enqueue(path);
        lock (Asked)
            MostAtOnce = Math.Max(MostAtOnce, ++serving);
        await Task.Delay(Delay);
        lock (Asked)
            serving--;
        var content = Content(path);
        response.StatusCode = content == null ? 404 : 200;
        response.Close(content ?? [], willBlock: false);
    }
}
