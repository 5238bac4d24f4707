using System.Net;
using System.Net.Sockets;

namespace Game.Tests;

/// <summary>A web server on this machine, for as long as a test runs. It answers several requests at once.</summary>
internal abstract class TestServer : IDisposable
{
    private readonly HttpListener listener = new();

    protected TestServer()
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
        }
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Task.Run(Accept);
    }

    public string Address { get; }

    public void Dispose() => listener.Close();

    /// <summary>Gives an answer by closing the response, or keeps silent.</summary>
    protected abstract Task Serve(HttpListenerRequest request, HttpListenerResponse response);

    private async Task Accept()
    {
        while (listener.IsListening)
        {
            try
            {
                var context = await listener.GetContextAsync();
                _ = Task.Run(() => Serve(context.Request, context.Response));
            }
            catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
        }
    }
}
