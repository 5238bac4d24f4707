using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;
using SocketIOClient;
using SocketIOClient.Transport;

namespace Server.Tests;

/// <summary>A player who meets others on a server, without a game around.</summary>
internal sealed class BattleClient : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    private readonly SocketIO socket;
    private readonly Channel<JsonElement> pushes = Channel.CreateUnbounded<JsonElement>();

    private BattleClient(string address, SocketIOOptions options)
    {
        socket = new SocketIO(address, options);
        socket.On("message", message => pushes.Writer.TryWrite(message.GetValue<JsonElement>()));
    }

    public string Sid { get; private set; } = "";

    public static Task<BattleClient> Enter(string address, string name, string key = "", string? pid = null, string? token = null) =>
        Enter(address, name, new SocketIOOptions { Transport = TransportProtocol.WebSocket, Reconnection = false, Auth = new { key, pid, token } });

    public static async Task<BattleClient> Enter(string address, string name, SocketIOOptions options)
    {
        var client = new BattleClient(address, options);
        var isIn = new TaskCompletionSource();
        client.socket.OnConnected += (_, _) => isIn.SetResult();
        await client.socket.ConnectAsync();
        // The connection stands before the server has let the player in.
        await isIn.Task.WaitAsync(patience);
        var answer = await client.Ask(1, new { type = 1, user_id = "UserId_" + name, user_name = name, level = 8 });
        answer.GetProperty("result_code").GetInt32().ShouldBe(1);
        client.Sid = answer.GetProperty("sid").GetString()!;
        return client;
    }

    public async Task<JsonElement> Ask(int type, object? data = null)
    {
        var answer = new TaskCompletionSource<JsonElement>();
        await socket.EmitAsync("request", reply => answer.SetResult(reply.GetValue<JsonElement>()), new { type, data });
        return await answer.Task.WaitAsync(patience);
    }

    public async Task<int> Code(int type, object? data = null) => (await Ask(type, data)).GetProperty("result_code").GetInt32();

    public Task Tell(int type, object? data = null) => socket.EmitAsync("request", new { type, data });

    /// <summary>The next push of that type; those before it are passed over.</summary>
    public async Task<JsonElement> Hear(int type)
    {
        using var limit = new CancellationTokenSource(patience);
        while (true)
        {
            var push = await pushes.Reader.ReadAsync(limit.Token);
            if (push.GetProperty("type").GetInt32() == type) return push;
        }
    }

    /// <summary>Everything told up to now.</summary>
    public async Task<List<JsonElement>> Heard()
    {
        await Ask(2);
        var all = new List<JsonElement>();
        while (pushes.Reader.TryRead(out var push)) all.Add(push);
        return all;
    }

    public void Dispose() => socket.Dispose();

    /// <summary>Takes the connection of whoever has that key over, and breaks it without a word.</summary>
    public static async Task Break(string address, string key)
    {
        using var raw = new ClientWebSocket();
        await raw.ConnectAsync(new Uri(address.Replace("http", "ws") + "socket.io/?EIO=4&transport=websocket"), CancellationToken.None);
        await raw.SendAsync(Encoding.UTF8.GetBytes($$"""40{"key":"{{key}}"}"""), WebSocketMessageType.Text, true, CancellationToken.None);
        // The greeting, then the answer.
        for (var i = 0; i < 2; i++) await raw.ReceiveAsync(new byte[1000], CancellationToken.None);
        // Not the goodbye that players say. The server has noticed once it lets go of its end.
        await raw.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
        await Record.ExceptionAsync(() => raw.ReceiveAsync(new byte[1000], CancellationToken.None));
    }
}
