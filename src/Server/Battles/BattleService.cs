using System.Net.WebSockets;
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Server.Accounts;
using Server.Seasons;

namespace Server.Battles;

/// <summary>Where players connect for a battle: Socket.IO over a WebSocket at /socket.io/, with "request" from them and "message" to them.</summary>
internal sealed class BattleService
{
    private const int MostConnections = 4000;

    private readonly BattleHall hall;
    private readonly AccountBook accounts;

    // Those too that have not said who they are.
    private int connections;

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
        var timer = new Timer(_ => service.hall.Step(), null, TimeSpan.Zero, BattleHall.BetweenSteps);
        app.Lifetime.ApplicationStopping.Register(() =>
        {
            timer.Dispose();
            service.hall.Close();
        });
        app.UseWebSockets(new WebSocketOptions { KeepAliveInterval = Timeout.InfiniteTimeSpan });
        app.MapGet("/socket.io/", service.Open);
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
        if (!context.WebSockets.IsWebSocketRequest || context.Query("EIO") != "4")
        {
            await context.Reply(context.WebSockets.IsWebSocketRequest ? new { code = 5, message = "Unsupported protocol version" } : new { code = 0, message = "Transport unknown" },
                StatusCodes.Status400BadRequest).ConfigureAwait(false);
            return;
        }
        try
        {
            if (Interlocked.Increment(ref connections) > MostConnections)
            {
                context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
                return;
            }
            using var socket = await context.WebSockets.AcceptWebSocketAsync().ConfigureAwait(false);
            await Serve(socket).ConfigureAwait(false);
        }
        finally
        {
            Interlocked.Decrement(ref connections);
        }
    }

    private async Task Serve(WebSocket socket)
    {
        BattlePlayer? player = null;
        SocketIOConnection connection = null!;
        connection = new SocketIOConnection(socket)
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
        };
        try
        {
            await connection.Run().ConfigureAwait(false);
        }
        finally
        {
            if (player != null) hall.Lose(player, connection);
        }
    }
}
