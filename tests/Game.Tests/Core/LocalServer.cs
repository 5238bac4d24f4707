using System.Collections.Concurrent;
using System.Net;
using System.Text;

namespace Game.Tests.Core;

/// <summary>Remembers what it was asked, and keeps silent where it is told no answer.</summary>
/// <param name="answer">From the path and the body of a request to its reply; null for silence.</param>
internal sealed class LocalServer(Func<string, (int Status, string Body)?> answer) : TestServer
{
    /// <summary>Path, a blank and the body of each request.</summary>
    public ConcurrentQueue<string> Asked { get; } = new();

    protected override async Task Serve(HttpListenerRequest request, HttpListenerResponse response)
    {
        using var reader = new StreamReader(request.InputStream);
        var asked = $"{request.RawUrl} {await reader.ReadToEndAsync()}";
        Asked.Enqueue(asked);
        if (answer(asked) is not var (status, body))
            return;
        response.StatusCode = status;
        response.Close(Encoding.UTF8.GetBytes(body), willBlock: false);
    }
}
