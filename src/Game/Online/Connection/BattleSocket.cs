using System.Text.Json;
using System.Text.Json.Nodes;
using Game.Services;
using SocketIOClient;
using SocketIOClient.Transport;

namespace Game.Online;

/// <summary>One connection to the battle server, from its opening to its end. Its events come on other threads.</summary>
/// <param name="key">The server knows the player again by it after a lost connection. Nobody else has it.</param>
internal sealed class BattleSocket(ConfigSocketClient config, string key)
{
    private readonly Lock order = new();
    private Task last = Task.CompletedTask;
    private volatile SocketIO? socket;
    private volatile bool isClosed;

    /// <summary>Seconds since the server's last ping. Those for which the machine slept don't count.</summary>
    private volatile int silence;

    public event Action Opened = static () => { };

    /// <summary>It has ended, or could not begin.</summary>
    public event Action Closed = static () => { };

    public event Action<JsonObject> Received = static _ => { };

    public bool IsConnected => !isClosed && socket is { Connected: true };

    public void Connect() => Next(async () =>
    {
        try
        {
            var own = await OwnServer.Address().ConfigureAwait(false);
            var address = new Uri(config.url.Length > 0 ? config.url : own);
            // An account's ticket is for the server that gave it.
            var token = own.Length > 0 && new Uri(own).Authority == address.Authority ? ParseCloudClient.AccountToken : "";
            var client = new SocketIO(new Uri(address.GetLeftPart(UriPartial.Authority)), new SocketIOOptions
            {
                EIO = 4, Transport = TransportProtocol.WebSocket, Auth = new { key, token },
                // The player decides whether to go on, and says so by a new connection.
                Reconnection = false, ReconnectionAttempts = config.reconnectionAttempts, ReconnectionDelay = config.reconnectDelay * 1000,
            });
            client.OnConnected += (_, _) =>
            {
                // Somebody may have changed their mind on the way.
                if (isClosed) Next(client.DisconnectAsync);
                else Opened();
                _ = Watch();
            };
            client.OnPing += (_, _) => silence = 0;
            client.OnDisconnected += (_, _) => End();
            client.On("message", message => Take(message, Received));
            socket = client;
            await client.ConnectAsync().ConfigureAwait(false);
        }
        catch (Exception error)
        {
            Stage.Log.Warning("battles", $"The battle server cannot be reached: {error.Message}");
            End();
        }
    });

    /// <summary>Says goodbye; nothing is heard of it afterwards.</summary>
    public void Close()
    {
        isClosed = true;
        Next(async () =>
        {
            if (socket is { Connected: true } client) await client.DisconnectAsync().ConfigureAwait(false);
        });
    }

    public void Emit(string name, JsonObject body) => Next(() => socket!.EmitAsync(name, body));

    /// <param name="answered">Told the first value of the answer.</param>
    public void Emit(string name, JsonObject body, Action<JsonObject> answered)
    {
        var sent = Environment.TickCount64;
        Next(() => socket!.EmitAsync(name, answer =>
        {
            if (Environment.TickCount64 - sent <= config.ackExpirationTime * 1000) Take(answer, answered);
        }, body));
    }

    /// <summary>What is asked first is sent first.</summary>
    private void Next(Func<Task> work)
    {
        lock (order) last = Follow(last, work);

        static async Task Follow(Task before, Func<Task> work)
        {
            await before.ConfigureAwait(ConfigureAwaitOptions.ForceYielding);
            try
            {
                await work().ConfigureAwait(false);
            }
            catch (Exception error)
            {
                // The end of the connection tells it to everybody.
                Stage.Log.Warning("battles", $"Not sent: {error.Message}");
            }
        }
    }

    private void Take(SocketIOResponse message, Action<JsonObject> hear)
    {
        if (message.Count > 0 && message.GetValue<JsonElement>() is { ValueKind: JsonValueKind.Object } body && !isClosed) hear(JsonObject.Create(body.Clone())!);
    }

    /// <summary>A network that goes away does not say so: whoever plays on without it would wait for ever.</summary>
    private async Task Watch()
    {
        using var second = new PeriodicTimer(TimeSpan.FromSeconds(1));
        while (!isClosed && await second.WaitForNextTickAsync().ConfigureAwait(false))
        {
            if (++silence <= config.pingTimeout) continue;
            Stage.Log.Warning("battles", "The battle server has fallen silent");
            End();
        }
    }

    private void End()
    {
        if (isClosed) return;
        isClosed = true;
        Closed();
    }
}
