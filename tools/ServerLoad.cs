// Two hundred players at once on a server of this machine: dotnet run tools/ServerLoad.cs -- http://127.0.0.1:7070/ [seconds]
// Each enters, searches and asks for licences, over and over. It ends by itself and says how many answers came, were wrong or slow.
using System.Diagnostics;
using System.Text;
using System.Text.Json;

const int Players = 200, LongestRun = 60;
string[] searches = ["elise", "ode", "moon", "bach", "a", "rock"];

var server = new Uri(args is [var address, ..] ? address : "http://127.0.0.1:7070/");
if (!server.IsLoopback)
{
    Console.Error.WriteLine("Only a server on this machine is put under load.");
    return 2;
}
var end = DateTime.UtcNow.AddSeconds(Math.Min(LongestRun, args is [_, var wanted, ..] ? int.Parse(wanted) : 10));
using var client = new HttpClient { BaseAddress = new Uri(server, "content/v4/"), Timeout = TimeSpan.FromSeconds(10) };
var (right, wrong, lost, slowest) = (0, 0, 0, 0L);

await Task.WhenAll(Enumerable.Range(0, Players).Select(Play));
Console.WriteLine($"{right} right, {wrong} wrong, {lost} without an answer, slowest {slowest} ms");
return wrong == 0 ? 0 : 1;

async Task Play(int player)
{
    var token = "";
    for (var turn = player; DateTime.UtcNow < end; turn++)
    {
        var began = Stopwatch.GetTimestamp();
        try
        {
            if (token.Length == 0) token = (await Ask("init", "{\"access_key\":\"load\"}", "")).GetProperty("token").GetString()!;
            var found = await Ask("search?limit=20&keyword=" + searches[turn % searches.Length], null, token);
            var ids = found.GetProperty("data").EnumerateArray().Select(static song => song.GetProperty("id").GetString()!).ToList();
            var licensed = await Ask("license", "{\"song_ids\":[" + string.Join(',', ids.Select(static id => $"\"{id}\"")) + "]}", token);
            Interlocked.Increment(ref licensed.GetProperty("total").GetInt32() == ids.Count ? ref right : ref wrong);
        }
        catch (Exception error) when (error is HttpRequestException { StatusCode: null } or TaskCanceledException)
        {
            // The server was killed, as the one who tries this may want.
            Interlocked.Increment(ref lost);
            await Task.Delay(200);
            continue;
        }
        catch (Exception error) when (error is HttpRequestException or KeyNotFoundException)
        {
            Interlocked.Increment(ref wrong);
        }
        var took = (long)Stopwatch.GetElapsedTime(began).TotalMilliseconds;
        for (var seen = slowest; took > seen && Interlocked.CompareExchange(ref slowest, took, seen) != seen; seen = slowest) { }
        // People think for a moment.
        await Task.Delay(200);
    }
}

async Task<JsonElement> Ask(string path, string? body, string token)
{
    using var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, path);
    if (body != null) request.Content = new StringContent(body, Encoding.UTF8, "application/json");
    if (token.Length > 0) request.Headers.Add("x-access-token", token);
    using var response = await client.SendAsync(request);
    response.EnsureSuccessStatusCode();
    return JsonDocument.Parse(await response.Content.ReadAsStringAsync()).RootElement;
}
