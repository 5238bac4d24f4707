// Many battles at once on a server of this machine: dotnet run -c Release tools/BattleLoad.cs -- http://127.0.0.1:7070/ [matches] [seconds]
// Four players a match report their scores as often as the game does. It ends by itself and says how long a report takes to be back
// with all places.
#:property PublishAot=false
using System.Buffers;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

const int Players = 4, MostMatches = 1000, LongestRun = 60, Allowed = 50;
const int Login = 1, CreateRoom = 7, JoinRoom = 8, Score = 11, Move = 12, Ready = 13, Moved = 4, ReadyToPlay = 8, Places = 9;

var server = new Uri(args is [var address, ..] ? address : "http://127.0.0.1:7070/");
if (!server.IsLoopback)
{
    Console.Error.WriteLine("Only a server on this machine is put under load.");
    return 2;
}
var matches = Math.Min(MostMatches, args is [_, var many, ..] ? int.Parse(many) : 100);
var length = TimeSpan.FromSeconds(Math.Min(LongestRun, args is [_, _, var wanted, ..] ? int.Parse(wanted) : 20));
var (times, failures) = (new ConcurrentBag<double>(), 0);

await Task.WhenAll(Enumerable.Range(0, matches).Select(Match));
var sorted = times.Order().ToArray();
if (sorted.Length == 0) return 1;
Console.WriteLine($"{matches} matches, {failures} broken: {sorted.Length} reports, half back within {sorted[sorted.Length / 2]:0.0} ms, 99 of 100 within {sorted[sorted.Length * 99 / 100]:0.0} ms, slowest {sorted[^1]:0.0} ms; {sorted.Count(static time => time > Allowed)} took longer than {Allowed} ms");
return failures > 0 || sorted[^1] > Allowed ? 1 : 0;

async Task Match(int number)
{
    // Matches don't begin all at once.
    await Task.Delay(number * 5);
    var players = Enumerable.Range(0, Players).Select(_ => new ClientWebSocket()).ToArray();
    try
    {
        var ids = new string[Players];
        var room = "";
        for (var i = 0; i < Players; i++)
        {
            await players[i].ConnectAsync(new UriBuilder(server) { Scheme = "ws", Path = "/socket.io/", Query = "EIO=4&transport=websocket" }.Uri, default);
            await Send(players[i], "40{}");
            await Hear(players[i], static packet => packet.StartsWith("40"));
            ids[i] = Text(await Ask(players[i], Login, new { user_id = $"UserId_{number}_{i}", level = 8 }), "sid");
            if (i == 0) room = Text(await Ask(players[i], CreateRoom, new { room_name = "Load " + number }), "unique_id");
            else await Ask(players[i], JoinRoom, new { unique_id = room, password = "" });
        }
        await Tell(players[0], Move);
        foreach (var player in players)
        {
            await Hear(player, static packet => packet.Contains($"\"type\":{Moved}}}"));
            await Tell(player, Ready);
        }
        await Task.WhenAll(players.Select((player, i) => Play(player, ids[i])));
    }
    catch (Exception error) when (error is WebSocketException or OperationCanceledException or KeyNotFoundException)
    {
        if (Interlocked.Increment(ref failures) == 1) Console.WriteLine(error.Message);
    }
    finally
    {
        foreach (var player in players) player.Dispose();
    }
}

async Task Play(ClientWebSocket player, string id)
{
    await Hear(player, static packet => packet.Contains($"\"type\":{ReadyToPlay}}}"));
    var sent = new ConcurrentDictionary<int, long>();
    var end = Stopwatch.GetTimestamp() + (long)(length.TotalSeconds * Stopwatch.Frequency);
    var reading = Read();
    // No points are possible before the song has begun.
    await Task.Delay(4000 + Random.Shared.Next(350));
    for (var score = 1; Stopwatch.GetTimestamp() < end; score++)
    {
        sent[score] = Stopwatch.GetTimestamp();
        await Tell(player, Score, score);
        await Task.Delay(350);
    }
    // Nobody ends the match for the others.
    await Task.Delay(1000);
    await Send(player, "41");
    try
    {
        await reading;
    }
    catch (WebSocketException)
    {
        // The server ends the connection after the goodbye.
    }

    async Task Read()
    {
        var mine = $"\"sid\":\"{id}\",\"score\":";
        while (await Next(player) is { } packet)
        {
            if (packet == "2") await Send(player, "3");
            if (!packet.Contains($"\"type\":{Places}}}") || packet.IndexOf(mine) is not (>= 0 and var at)) continue;
            var score = packet.AsSpan(at + mine.Length);
            if (sent.TryRemove(int.Parse(score[..score.IndexOf(',')]), out var start)) times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}

static Task Send(ClientWebSocket player, string packet) => player.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, true, default);

static Task Tell(ClientWebSocket player, int type, object? data = null) => Send(player, "42" + JsonSerializer.Serialize(new object[] { "request", new { type, data } }));

async Task<JsonElement> Ask(ClientWebSocket player, int type, object data)
{
    await Send(player, "420" + JsonSerializer.Serialize(new object[] { "request", new { type, data } }));
    return JsonDocument.Parse((await Hear(player, static packet => packet.StartsWith("430")))[3..]).RootElement[0];
}

async Task<string> Hear(ClientWebSocket player, Func<string, bool> isIt)
{
    while (await Next(player) is { } packet)
        if (isIt(packet)) return packet;
        else if (packet == "2") await Send(player, "3");
    throw new WebSocketException("The server has ended the connection");
}

async Task<string?> Next(ClientWebSocket player)
{
    using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(15));
    var buffer = ArrayPool<byte>.Shared.Rent(16 * 1024);
    try
    {
        for (var length = 0; ;)
        {
            var part = await player.ReceiveAsync(buffer.AsMemory(length), patience.Token);
            length += part.Count;
            if (part.MessageType != WebSocketMessageType.Text) return null;
            if (part.EndOfMessage) return Encoding.UTF8.GetString(buffer, 0, length);
        }
    }
    finally
    {
        ArrayPool<byte>.Shared.Return(buffer);
    }
}

static string Text(JsonElement from, string key) => from.GetProperty(key).GetString()!;
