using System.Collections.Concurrent;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Server.Accounts;
using Server.Seasons;

namespace Server.Battles;

/// <summary>Where players connect for a battle: Socket.IO at /socket.io/, with "request" from them and "message" to them.</summary>
internal sealed class BattleService
{
    private const int MostConnections = 4000;

    private readonly BattleHall hall;
    private readonly AccountBook accounts;

    // Those too that have not said who they are.
    private readonly ConcurrentDictionary<string, SocketIOConnection> served = new();

    private BattleService(ServerOptions options)
    {
        var store = new Store(options.Data);
        accounts = new AccountBook(options, store);
        var season = new SeasonBook(options, store);
        hall = new BattleHall(options.Clock, BattleSong.Shipped(), id => accounts.Find(id) != null, (account, place) =>
        {
            if (account == null) return season.TicketFor(place);
            // The battles don't wait for the disk.
            _ = Task.Run(() => Count(season, account, place));
            return null;
        });
    }

    public static void Map(WebApplication app, ServerOptions options)
    {
        var service = new BattleService(options);
        var timer = options.Clock.CreateTimer(_ => service.hall.Step(), null, TimeSpan.Zero, BattleHall.BetweenSteps);
        app.Lifetime.ApplicationStopping.Register(() =>
        {
            timer.Dispose();
            foreach (var connection in service.served.Values) connection.Drop();
        });
        app.UseWebSockets(new WebSocketOptions { KeepAliveInterval = Timeout.InfiniteTimeSpan });
        app.MapMethods("/socket.io/", ["GET", "POST"], service.Open);
    }

    private static void Count(SeasonBook season, string account, int place)
    {
        try
        {
            season.Add(account, place);
        }
        catch (Microsoft.Data.Sqlite.SqliteException error)
        {
            Stage.Log.Exception("battles", error, "A ranked battle is not counted");
        }
    }

    private async Task Open(HttpContext context)
    {
        var (isSocket, id) = (context.WebSockets.IsWebSocketRequest, context.Query("sid"));
        var known = served.GetValueOrDefault(id);
        if (context.Query("EIO") != "4") await Refuse(context, 5, "Unsupported protocol version").ConfigureAwait(false);
        else if (!isSocket && context.Query("transport") != "polling") await Refuse(context, 0, "Transport unknown").ConfigureAwait(false);
        else if (known != null) await GoOn(context, known).ConfigureAwait(false);
        else if (id.Length > 0) await Refuse(context, 1, "Session ID unknown").ConfigureAwait(false);
        else if (!HttpMethods.IsGet(context.Request.Method)) await Refuse(context, 2, "Bad handshake method").ConfigureAwait(false);
        else if (served.Count >= MostConnections) context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
        else await Begin(context, isSocket).ConfigureAwait(false);
    }

    private static Task Refuse(HttpContext context, int code, string message) => context.Reply(new { code, message }, StatusCodes.Status400BadRequest);

    private async Task Begin(HttpContext context, bool isSocket)
    {
        var connection = Meet();
        served[connection.Id] = connection;
        connection.Begin(isSocket);
        if (!isSocket)
        {
            await connection.Answer(context).ConfigureAwait(false);
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync().ConfigureAwait(false);
        await connection.Use(socket).ConfigureAwait(false);
    }

    private static async Task GoOn(HttpContext context, SocketIOConnection connection)
    {
        if (context.WebSockets.IsWebSocketRequest)
        {
            using var socket = await context.WebSockets.AcceptWebSocketAsync().ConfigureAwait(false);
            await connection.MoveTo(socket).ConfigureAwait(false);
        }
        else
        {
            await (HttpMethods.IsGet(context.Request.Method) ? connection.Answer(context) : connection.Take(context)).ConfigureAwait(false);
        }
    }

    private SocketIOConnection Meet()
    {
        BattlePlayer? player = null;
        SocketIOConnection connection = null!;
        return connection = new SocketIOConnection
        {
            Connected = auth =>
            {
                player = hall.Meet(connection, auth, accounts.Of(auth.Text("token", 1000))?.Id);
                return new() { ["sid"] = player.Sid, ["pid"] = player.Key };
            },
            Received = (name, argument, answer) =>
            {
                if (name == "request" && argument.Number("type") is { } type)
                    hall.Take(player!, (Request)type, argument.TryGetProperty("data", out var data) ? data : default, answer ?? (static _ => { }));
            },
            Ended = () =>
            {
                served.TryRemove(connection.Id, out _);
                if (player != null) hall.Lose(player, connection);
            },
        };
    }
}
