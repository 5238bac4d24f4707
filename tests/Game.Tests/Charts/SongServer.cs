using System.Collections.Concurrent;
using System.Net;

namespace Game.Tests.Charts;

/// <summary>Gives one prepared answer after the other; null refuses.</summary>
internal sealed class SongServer : TestServer
{
    private readonly ConcurrentDictionary<string, ConcurrentQueue<byte[]?>> answers = [];
    private int requests;

    public int Requests => requests;

    public string Give(string name, params byte[]?[] answer)
    {
        answers["/" + name] = new(answer);
        return Address + name;
    }

    protected override Task Serve(HttpListenerRequest request, HttpListenerResponse response)
    {
        Interlocked.Increment(ref requests);
        byte[]? body = null;
        answers.GetValueOrDefault(request.Url!.AbsolutePath)?.TryDequeue(out body);
        response.StatusCode = body == null ? 500 : 200;
        response.Close(body ?? [], willBlock: false);
        return Task.CompletedTask;
    }
}
