using System.Buffers;
using System.Net.WebSockets;
using System.Text;

namespace Server.Battles;

// Packets over a WebSocket, one a message.
internal sealed partial class SocketIOConnection
{
    /// <summary>Takes and sends packets until either side ends the connection.</summary>
    public async Task Use(WebSocket socket)
    {
        var writing = Write(socket);
        try
        {
            while (await Next(socket).ConfigureAwait(false) is { } packet) Take(packet);
        }
        finally
        {
            Drop();
            await writing.ConfigureAwait(false);
            // The client sees the end once the hall knows of it.
            await running.ConfigureAwait(false);
            socket.Abort();
        }
    }

    /// <summary>A client that came by requests tries the socket first, ends its last request, and then goes on over the socket.</summary>
    public async Task MoveTo(WebSocket socket)
    {
        if (await Next(socket).ConfigureAwait(false) != "2probe") return;
        try
        {
            await socket.SendAsync("3probe"u8.ToArray(), WebSocketMessageType.Text, true, end.Token).ConfigureAwait(false);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException)
        {
            return;
        }
        isMoving = true;
        Send(Nothing);
        if (await Next(socket).ConfigureAwait(false) == "5") await Use(socket).ConfigureAwait(false);
        // Otherwise the socket did not get through, and the requests go on.
        isMoving = false;
    }

    /// <summary>Null at the end: the client is gone, silent, or sends more than it may.</summary>
    private async Task<string?> Next(WebSocket socket)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(LongestPacket);
        var length = 0;
        try
        {
            while (true)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(length, LongestPacket - length), end.Token).ConfigureAwait(false);
                length += part.Count;
                if (part.MessageType != WebSocketMessageType.Text || length == LongestPacket) return null;
                if (part.EndOfMessage) return Encoding.UTF8.GetString(buffer, 0, length);
            }
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException)
        {
            return null;
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    private async Task Write(WebSocket socket)
    {
        try
        {
            await foreach (var packet in waiting.Reader.ReadAllAsync(end.Token).ConfigureAwait(false))
                await socket.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, true, end.Token).ConfigureAwait(false);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException)
        {
            Drop();
        }
    }
}
