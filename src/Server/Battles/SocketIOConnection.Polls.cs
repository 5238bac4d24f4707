using System.Text;
using Microsoft.AspNetCore.Http;

namespace Server.Battles;

// Packets by requests, as the official clients begin: one request waits for packets of the server, others bring those of the client.
internal sealed partial class SocketIOConnection
{
    private const char Between = '\x1e';
    private const string Nothing = "6", Goodbye = "1";

    /// <summary>A client that moves to a socket waits for the end of its last request.</summary>
    private static readonly TimeSpan longestWhileMoving = TimeSpan.FromMilliseconds(100);

    private volatile bool isMoving;
    private int asking;

    /// <summary>Answers with all that waits for the client, as soon as something does.</summary>
    public async Task Answer(HttpContext context)
    {
        // Two would share the packets and mix them up.
        if (Interlocked.Exchange(ref asking, 1) == 1)
        {
            Drop();
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        var packets = new StringBuilder();
        using var wait = CancellationTokenSource.CreateLinkedTokenSource(end.Token, context.RequestAborted);
        if (isMoving) wait.CancelAfter(longestWhileMoving);
        try
        {
            await waiting.Reader.WaitToReadAsync(wait.Token).ConfigureAwait(false);
            while (waiting.Reader.TryRead(out var packet)) packets.Append(packets.Length > 0 ? Between : null).Append(packet);
        }
        catch (OperationCanceledException)
        {
            packets.Append(end.IsCancellationRequested ? Goodbye : Nothing);
        }
        finally
        {
            Volatile.Write(ref asking, 0);
        }
        context.Response.ContentType = "text/plain; charset=UTF-8";
        await context.Response.WriteAsync(packets.ToString(), context.RequestAborted).ConfigureAwait(false);
    }

    public async Task Take(HttpContext context)
    {
        var buffer = new byte[LongestPacket];
        var length = await context.Request.Body.ReadAtLeastAsync(buffer, buffer.Length, false, context.RequestAborted).ConfigureAwait(false);
        if (length == buffer.Length)
        {
            Drop();
            context.Response.StatusCode = StatusCodes.Status413PayloadTooLarge;
            return;
        }
        foreach (var packet in Encoding.UTF8.GetString(buffer, 0, length).Split(Between)) Take(packet);
        // Some clients read nothing that does not say what it is.
        context.Response.ContentType = "text/html";
        await context.Response.WriteAsync("ok", context.RequestAborted).ConfigureAwait(false);
    }
}
