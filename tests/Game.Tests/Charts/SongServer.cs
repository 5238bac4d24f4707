using System.Net;

namespace Game.Tests.Charts;

/// <summary>A web server on this machine that gives one prepared answer after the other; null refuses.</summary>
sealed class SongServer : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly Dictionary<string, Queue<byte[]?>> answers = [];

    public SongServer()
    {
        // Ports are free or not; there is no asking beforehand.
        for (var port = Random.Shared.Next(20_000, 60_000); ; port++)
        {
            listener.Prefixes.Clear();
            listener.Prefixes.Add(Address = $"http://127.0.0.1:{port}/");
            try
            {
                listener.Start();
                break;
            }
            catch (HttpListenerException) { }
        }
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    public int Requests { get; private set; }

    public string Give(string name, params byte[]?[] answer)
    {
        answers["/" + name] = new(answer);
        return Address + name;
    }

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            HttpListenerContext request;
            try
            {
                request = await listener.GetContextAsync();
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
            {
                return;
            }
            Requests++;
            var body = answers.GetValueOrDefault(request.Request.Url!.AbsolutePath) is { Count: > 0 } left ? left.Dequeue() : null;
            request.Response.StatusCode = body == null ? 500 : 200;
            if (body != null) await request.Response.OutputStream.WriteAsync(body);
            request.Response.Close();
        }
    }
}
