using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Threading.Channels;

namespace Server.Battles;

/// <summary>One client that speaks Socket.IO on Engine.IO 4, in the main namespace and with texts only.</summary>
/// <remarks>
/// Packets begin with two digits: that of Engine.IO (0 open, 1 close, 2 ping, 3 pong, 4 message, 5 upgrade, 6 nothing), and for a
/// message that of Socket.IO (0 connect, 1 disconnect, 2 event, 3 acknowledgement, 4 refusal). They come over a WebSocket, or by
/// requests until the client has tried whether a WebSocket gets through.
/// </remarks>
internal sealed partial class SocketIOConnection
{
    private const int LongestPacket = 16 * 1024, MostWaiting = 256, MostPacketsASecond = 100;

    private static readonly TimeSpan pingInterval = TimeSpan.FromSeconds(10), pingTimeout = TimeSpan.FromSeconds(10);
    private static readonly JsonSerializerOptions format = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly Channel<string> waiting = Channel.CreateBounded<string>(MostWaiting);
    private readonly CancellationTokenSource end = new(pingInterval + pingTimeout);

    // Requests may come two at a time.
    private readonly Lock order = new();
    private bool isConnected;
    private long second;
    private int packets;
    private Task running = Task.CompletedTask;

    /// <summary>Known to the client alone, which shows it with each of its requests.</summary>
    public string Id { get; } = Guid.NewGuid().ToString("N");

    /// <summary>The client names itself, with what it gave as its "auth". The answer goes back to it.</summary>
    public required Func<JsonElement, JsonObject> Connected { get; init; }

    /// <summary>The arguments of an event; the last one answers it, and is null when nobody waits for an answer.</summary>
    public required Action<string, JsonElement, Action<JsonObject>?> Received { get; init; }

    /// <summary>Told once, after all that the client has asked for.</summary>
    public required Action Ended { get; init; }

    /// <summary>The client said goodbye; otherwise the connection broke.</summary>
    public bool IsLeft { get; private set; }

    public static string Event(string name, JsonObject argument) => $"42[\"{name}\",{argument.ToJsonString(format)}]";

    /// <summary>Sends a packet when its turn comes. A client that does not keep up is let go.</summary>
    public void Send(string packet)
    {
        if (!waiting.Writer.TryWrite(packet)) Drop();
    }

    /// <summary>What waits for it does not go on in the caller's place, who may hold the hall.</summary>
    public void Drop() => _ = end.CancelAsync();

    public void Begin(bool isOverSocket) => running = Run(isOverSocket);

    /// <summary>Greets the client, and asks whether it is there until either side ends the connection.</summary>
    private async Task Run(bool isOverSocket)
    {
        var upgrades = isOverSocket ? "" : "\"websocket\"";
        Send($$"""0{"sid":"{{Id}}","upgrades":[{{upgrades}}],"pingInterval":{{pingInterval.TotalMilliseconds}},"pingTimeout":{{pingTimeout.TotalMilliseconds}},"maxPayload":{{LongestPacket}}}""");
        using var timer = new PeriodicTimer(pingInterval);
        try
        {
            while (await timer.WaitForNextTickAsync(end.Token).ConfigureAwait(false)) Send("2");
        }
        catch (OperationCanceledException)
        {
            // Either side has ended it.
        }
        lock (order) Ended();
    }

    /// <summary>Does what a packet asks for. A client that floods, says goodbye or speaks something else is let go.</summary>
    private void Take(string packet)
    {
        lock (order)
        {
            if (end.IsCancellationRequested) return;
            end.CancelAfter(pingInterval + pingTimeout);
            if (Environment.TickCount64 / 1000 != second) (second, packets) = (Environment.TickCount64 / 1000, 0);
            try
            {
                if (++packets > MostPacketsASecond) Drop();
                else if (packet is ['4', '0', ..] && !isConnected) isConnected = Connect(packet[2..]);
                else if (packet is ['4', '2', ..] && isConnected) TakeEvent(packet.AsSpan(2));
                else IsLeft = packet is ['4', '1', ..];
                // A client that comes by requests closes what it will open again.
                if (IsLeft || packet is ['1', ..]) Drop();
            }
            // Half a letter cannot be read either.
            catch (Exception error) when (error is JsonException or InvalidOperationException)
            {
                Drop();
            }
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

    private void TakeEvent(ReadOnlySpan<char> packet)
    {
        var start = packet.IndexOf('[');
        if (start < 0 || start > 0 && !ulong.TryParse(packet[..start], out _)) return;
        var number = packet[..start].ToString();
        using var read = JsonDocument.Parse(packet[start..].ToString());
        if (read.RootElement.GetArrayLength() < 2 || read.RootElement[0].ValueKind != JsonValueKind.String) return;
        Received(read.RootElement[0].GetString()!, read.RootElement[1], number.Length == 0 ? null : answer => Send($"43{number}[{answer.ToJsonString(format)}]"));
    }
}
