// Two hundred players at once on a server of this machine: dotnet run tools/ServerLoad.cs -- http://127.0.0.1:7070/ [seconds]
// Each signs in, searches and saves, over and over. Kill the server meanwhile and start it again: they come back and look whether
// everything that it had confirmed is still there. It ends by itself and says what came of it.
#:property PublishAot=false
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text;
using System.Text.Json;

const int Players = 200, LongestRun = 120, TurnsBetweenSignIns = 100;
string[] searches = ["elise", "ode", "moon", "bach", "a", "rock"];

var server = new Uri(args is [var address, ..] ? address : "http://127.0.0.1:7070/");
if (!server.IsLoopback)
{
    Console.Error.WriteLine("Only a server on this machine is put under load.");
    return 2;
}
var end = DateTime.UtcNow.AddSeconds(Math.Min(LongestRun, args is [_, var wanted, ..] ? int.Parse(wanted) : 60));
using var client = new HttpClient { BaseAddress = server, Timeout = TimeSpan.FromSeconds(30) };
var times = new ConcurrentDictionary<string, ConcurrentBag<double>>();
var problems = new ConcurrentDictionary<string, int>();
var (saves, losses, run) = (0, 0, Random.Shared.Next(100_000));

await Task.WhenAll(Enumerable.Range(0, Players).Select(Play));
foreach (var (what, all) in times.OrderBy(static kind => kind.Key))
{
    var sorted = all.Order().ToArray();
    Console.WriteLine($"{what,-10} {sorted.Length,7} answers, half within {sorted[sorted.Length / 2],4:0} ms, 99 of 100 within {sorted[sorted.Length * 99 / 100],4:0} ms, slowest {sorted[^1],5:0} ms");
}
Console.WriteLine($"{saves} saves confirmed, {losses} calls without an answer, {problems.Values.Sum()} wrong answers");
foreach (var (problem, count) in problems) Console.WriteLine($"  {count} x {problem}");
return problems.IsEmpty ? 0 : 1;

async Task Play(int player)
{
    // They come one after the other, as people do.
    await Task.Delay(player * 100);
    var (name, passphrase) = ($"load{run}-{player}", "tune" + run + player);
    var (account, content, version, coins, isBack) = ("", "", 0, 0, false);
    for (var turn = 1; DateTime.UtcNow < end; turn++)
    {
        try
        {
            if (account.Length == 0)
            {
                account = Text(await Call("create", "CreateAccount", new { name }), "token");
                account = Text(await Call("protect", "ShareAccount", new { passphrase }, account), "token");
            }
            if (turn % TurnsBetweenSignIns == 0) account = Text(await Call("sign in", "OpenAccount", new { name, passphrase }), "token");
            if (isBack)
            {
                // A save from before all others is refused, and shows the one that is kept.
                var kept = (await Save(-1, 0)).GetProperty("data");
                isBack = false;
                if (version > 0 && kept.GetProperty("coin").GetInt32() < coins) Note($"{kept.GetProperty("coin")} is kept where {coins} was confirmed");
                version = kept.GetProperty("index_update").GetInt32();
            }
            if (content.Length == 0) content = Text(await Ask("init", "content/v4/init", new { access_key = "load" }), "token");
            var word = searches[turn % searches.Length];
            var found = await Ask("search", "content/v4/search?limit=20&keyword=" + word, null, ("x-access-token", content));
            if (found.GetProperty("total").GetInt32() == 0) Note("Nothing was found for " + word);

            var saved = await Save(version, turn);
            if (saved.GetProperty("result_code").GetInt32() != 1) Note("A save was refused");
            (version, coins) = (saved.GetProperty("data").GetProperty("index_update").GetInt32(), turn);
            Interlocked.Increment(ref saves);
        }
        catch (Exception error) when (error is HttpRequestException { StatusCode: null } or IOException or TaskCanceledException)
        {
            Interlocked.Increment(ref losses);
            isBack = account.Length > 0;
        }
        catch (Exception error) when (error is HttpRequestException or KeyNotFoundException or InvalidOperationException)
        {
            Note(error.Message);
        }
        // People think for a moment.
        await Task.Delay(200);
    }

    Task<JsonElement> Save(int from, int coin)
    {
        var profile = new { index_update = from, device_id = "load", device_sync_name = from < 0 ? "" : "load", coin, notes = new string('x', 20_000) };
        return Call("save", "UpdateUserData", new { user_data_raw = JsonSerializer.Serialize(profile) }, account);
    }
}

void Note(string problem) => problems.AddOrUpdate(problem, 1, static (_, count) => count + 1);

static string Text(JsonElement from, string key) => from.GetProperty(key).GetString()!;

async Task<JsonElement> Call(string what, string function, object parameters, string account = "")
{
    var reply = await Ask(what, "functions/" + function, parameters, ("X-Account-Token", account));
    return reply.GetProperty("code").GetInt32() == 0 ? reply.GetProperty("result") : throw new InvalidOperationException($"{function}: {Text(reply, "error")}");
}

async Task<JsonElement> Ask(string what, string path, object? body, (string Name, string Value)? header = null)
{
    using var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, path);
    if (body != null) request.Content = new StringContent(JsonSerializer.Serialize(body), Encoding.UTF8, "application/json");
    if (header is { Value.Length: > 0 } sent) request.Headers.Add(sent.Name, sent.Value);
    var began = Stopwatch.GetTimestamp();
    using var response = await client.SendAsync(request);
    var text = await response.Content.ReadAsStringAsync();
    times.GetOrAdd(what, static _ => []).Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
    response.EnsureSuccessStatusCode();
    return JsonDocument.Parse(text).RootElement;
}
