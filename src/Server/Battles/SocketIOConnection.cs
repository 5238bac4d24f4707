using System.Net.WebSockets;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Threading.Channels;

namespace Server.Battles;

/// <summary>One client over a WebSocket. It speaks Socket.IO on Engine.IO 4, in the main namespace and with texts only.</summary>
/// <remarks>
/// Packets begin with two digits: that of Engine.IO (0 open, 1 close, 2 ping, 3 pong, 4 message), and for a message that of
/// Socket.IO (0 connect, 1 disconnect, 2 event, 3 acknowledgement, 4 refusal).
/// </remarks>
internal sealed class SocketIOConnection(WebSocket socket)
{
    private const int LongestPacket = 16 * 1024, MostWaiting = 256, MostPacketsASecond = 100;

    private static readonly TimeSpan pingInterval = TimeSpan.FromSeconds(10), pingTimeout = TimeSpan.FromSeconds(10);
    private static readonly JsonSerializerOptions format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly Channel<string> waiting = Channel.CreateBounded<string>(MostWaiting);
    private readonly CancellationTokenSource end = new();

    /// <summary>The client names itself, with what it gave as its "auth". The answer goes back to it.</summary>
    public required Func<JsonElement, JsonObject> Connected { get; init; }

    /// <summary>The arguments of an event; the last one answers it, and is null when nobody waits for an answer.</summary>
    public required Action<string, JsonElement, Action<JsonObject>?> Received { get; init; }

    /// <summary>The client said goodbye; otherwise the connection broke.</summary>
    public bool IsLeft { get; private set; }

    public static string Event(string name, JsonObject argument) => $"42[\"{name}\",{argument.ToJsonString(format)}]";

    /// <summary>Sends a packet when its turn comes. A client that does not keep up is let go.</summary>
    public void Send(string packet)
    {
        if (!waiting.Writer.TryWrite(packet)) Drop();
    }

    public void Drop()
    {
        try
        {
            // What waits for it must not go on in the caller's place, who may hold the hall.
            _ = end.CancelAsync();
        }
        catch (ObjectDisposedException)
        {
            // It has ended by itself.
        }
    }

    /// <summary>Serves the client until either side ends it.</summary>
    public async Task Run()
    {
        Send($$"""0{"sid":"{{Guid.NewGuid():N}}","upgrades":[],"pingInterval":{{pingInterval.TotalMilliseconds}},"pingTimeout":{{pingTimeout.TotalMilliseconds}},"maxPayload":{{LongestPacket}}}""");
        var others = Task.WhenAll(Write(), Ping());
        try
        {
            await Read().ConfigureAwait(false);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or JsonException)
        {
            // Broken, silent or speaking something else: the same to those who play.
        }
        finally
        {
            Drop();
            await others.ConfigureAwait(false);
            socket.Abort();
            end.Dispose();
        }
    }

    private async Task Read()
    {
        var buffer = new byte[LongestPacket];
        var (isConnected, second, packets) = (false, 0L, 0);
        while (!IsLeft)
        {
            using var silence = CancellationTokenSource.CreateLinkedTokenSource(end.Token);
            silence.CancelAfter(pingInterval + pingTimeout);
            var length = 0;
            ValueWebSocketReceiveResult part;
            do
            {
                part = await socket.ReceiveAsync(buffer.AsMemory(length), silence.Token).ConfigureAwait(false);
                length += part.Count;
                if (part.MessageType != WebSocketMessageType.Text || length == buffer.Length) return;
            }
            while (!part.EndOfMessage);

            if (Environment.TickCount64 / 1000 != second) (second, packets) = (Environment.TickCount64 / 1000, 0);
            if (++packets > MostPacketsASecond) return;
            var packet = Encoding.UTF8.GetString(buffer, 0, length);
            if (packet is ['4', '0', ..] && !isConnected) isConnected = Connect(packet[2..]);
            else if (packet is ['4', '2', ..] && isConnected) Take(packet.AsSpan(2));
            else IsLeft = packet is ['1', ..] or ['4', '1', ..];
        }
    }

    private bool Connect(string auth)
    {
        if (auth.StartsWith('/') && auth.Split(',')[0] is not "/" and var name)
        {
            Send($$"""44{{name}},{"message":"Invalid namespace"}""");
            return false;
        }
        using var read = JsonDocument.Parse(auth.IndexOf('{') is >= 0 and var at ? auth[at..] : "{}");
        Send("40" + Connected(read.RootElement).ToJsonString(format));
        return true;
    }

    private void Take(ReadOnlySpan<char> packet)
    {
        var start = packet.IndexOf('[');
        if (start < 0 || start > 0 && !ulong.TryParse(packet[..start], out _)) return;
        var number = packet[..start].ToString();
        using var read = JsonDocument.Parse(packet[start..].ToString());
        if (read.RootElement.GetArrayLength() < 2 || read.RootElement[0].ValueKind != JsonValueKind.String) return;
        Received(read.RootElement[0].GetString()!, read.RootElement[1], number.Length == 0 ? null : answer => Send($"43{number}[{answer.ToJsonString(format)}]"));
    }

    private async Task Write()
    {
        try
        {
            await foreach (var packet in waiting.Reader.ReadAllAsync(end.Token).ConfigureAwait(false))
                await socket.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, true, end.Token).ConfigureAwait(false);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            Drop();
        }
    }

    private async Task Ping()
    {
        using var timer = new PeriodicTimer(pingInterval);
        try
        {
            while (await timer.WaitForNextTickAsync(end.Token).ConfigureAwait(false)) Send("2");
        }
        catch (OperationCanceledException)
        {
            // The connection has ended.
        }
    }
}
