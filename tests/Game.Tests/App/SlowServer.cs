using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Game.Tests.App;

/// <summary>A web server on this machine that takes its time and counts how many are being served at once.</summary>
internal sealed class SlowServer : IDisposable
{
    private readonly HttpListener listener = new();
    private int serving;

    public SlowServer(int delay = 0)
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
        }
        Delay = delay;
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Task.Run(Accept);
    }

    public string Address { get; }

    /// <summary>Milliseconds that an answer takes.</summary>
    public int Delay { get; set; }

    /// <summary>From a path to its content; without one the answer is "not found".</summary>
    public Func<string, byte[]?> Content { get; set; } = _ => null;

    public ConcurrentQueue<string> Asked { get; } = new();

    public int MostAtOnce { get; private set; }

    public void Dispose() => listener.Close();

    private async Task Accept()
    {
        while (listener.IsListening)
        {
            try
            {
                var context = await listener.GetContextAsync();
                _ = Task.Run(() => Serve(context));
            }
            catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    private async Task Serve(HttpListenerContext context)
    {
        var path = context.Request.Url!.AbsolutePath;
        Asked.Enqueue(path);
        lock (listener)
            MostAtOnce = Math.Max(MostAtOnce, ++serving);
        await Task.Delay(Delay);
        lock (listener)
            serving--;
        var content = Content(path);
        context.Response.StatusCode = content == null ? 404 : 200;
        context.Response.Close(content ?? [], willBlock: false);
    }
}
