using System.Net;
using System.Net.Http.Json;
using System.Text.Json;

namespace Server.Tests;

public sealed class ContentServiceTests : ServerTest
{
    public override async ValueTask InitializeAsync()
    {
        await base.InitializeAsync();
        Client.BaseAddress = new Uri(Server.Address);
    }

    [Fact]
    public async Task A_game_with_a_token_finds_songs_and_gets_their_files()
    {
        (await Client.GetAsync("content/v4/search")).StatusCode.ShouldBe(HttpStatusCode.Unauthorized);
        var welcome = await Enter();

        // As people type: no accents, no apostrophes, the beginning of a word.
        foreach (var typed in (string[])["fur eli", "FÜR ELISE", "elise beeth"])
            (await Get($"search?keyword={Uri.EscapeDataString(typed)}&limit=5")).GetProperty("data")[0].GetProperty("name").GetString().ShouldBe("Für Elise");

        var song = (await Get("search?keyword=elise")).GetProperty("data")[0];
        song.GetProperty("song_params")[0].GetProperty("key").GetString().ShouldBe("id");
        foreach (var file in song.GetProperty("contents").EnumerateArray())
            (await Client.GetByteArrayAsync(welcome.GetProperty("media").GetString() + file.GetProperty("content_url").GetString())).Length.ShouldBeGreaterThan(500);
        (await Get("song/" + song.GetProperty("id").GetString())).GetProperty("fileType").GetString().ShouldBe("ogg");
    }

    [Fact]
    public async Task Games_that_measure_their_calls_hear_the_server_s_time()
    {
        Client.DefaultRequestHeaders.Add("x-honeycomb-timestamp-client-sent", "5");
        using var reply = await Client.GetAsync("content/v4/search");
        reply.Headers.GetValues("x-honeycomb-timestamp-client-sent").ShouldBe(["5"]);
        long.Parse(reply.Headers.GetValues("x-honeycomb-timestamp-server-sent").Single()).ShouldBeGreaterThanOrEqualTo(long.Parse(reply.Headers.GetValues("x-honeycomb-timestamp-server-received").Single()));
    }

    [Fact]
    public async Task Pages_follow_each_other_to_the_end()
    {
        await Enter();
        var names = new List<string>();
        for (var next = ""; ;)
        {
            var page = await Get($"search?playlist=popular&order_by=song_popularity:DESC&limit=5&page_token={next}");
            names.AddRange(page.GetProperty("data").EnumerateArray().Select(static song => song.GetProperty("id").GetString()!));
            next = page.GetProperty("paging").GetProperty("next").GetString()!;
            page.GetProperty("paging").GetProperty("cursors").GetProperty("after").GetString().ShouldBe(next);
            if (next.Length > 0) continue;
            names.Count.ShouldBe(page.GetProperty("total").GetInt32());
            break;
        }
        names.ShouldBeUnique();
        (await Get("search?where=music_genres!%3DClassical&limit=100")).GetProperty("total").GetInt32().ShouldBeInRange(1, names.Count - 1);
    }

    [Theory]
    [InlineData("keyword=beethoven&type=name", false), InlineData("keyword=beethoven&type=artist", true), InlineData("keyword=beethoven", true)]
    [InlineData("song_params_key=id&song_params_value=1", true), InlineData("song_params_key=id&song_params_value=none", false)]
    public async Task A_search_looks_only_where_it_is_told_to(string query, bool isFound)
    {
        await Enter();
        var total = (await Get("search?" + query)).GetProperty("total").GetInt32();
        total.ShouldBeInRange(isFound ? 1 : 0, isFound ? 30 : 0);
    }

    [Theory]
    [InlineData("media/"), InlineData("media/../../../etc/passwd"), InlineData("media/%2e%2e/%2e%2e/README.md"), InlineData("pictures/..%2f..%2ftables%2fsongdata250"), InlineData("content/v4/song/'%20OR%201=1")]
    public async Task Nothing_else_is_handed_out(string address)
    {
        await Enter();
        (await Client.GetAsync(address)).StatusCode.ShouldBe(HttpStatusCode.NotFound);
    }

    [Fact]
    public async Task Nonsense_is_refused_and_tokens_outlive_a_restart()
    {
        (await Client.PostAsync("content/v4/init", new StringContent("[1,"))).StatusCode.ShouldBe(HttpStatusCode.Forbidden);
        // It is refused by its length: what is sent on against a closed connection would be a fault of its own.
        using var large = new HttpRequestMessage(HttpMethod.Post, "content/v4/init") { Content = new ByteArrayContent(new byte[1 << 20]), Headers = { ExpectContinue = true } };
        (await Client.SendAsync(large)).IsSuccessStatusCode.ShouldBeFalse();
        var welcome = await Enter();
        var licences = await Client.PostAsJsonAsync("content/v4/license", new { song_ids = new object?[] { null, 5, "none", new[] { "x" }, "ode-to-joy" } });
        (await licences.Content.ReadFromJsonAsync<JsonElement>()).GetProperty("total").GetInt32().ShouldBe(1);
        Client.DefaultRequestHeaders.Remove("x-access-token");
        Client.DefaultRequestHeaders.Add("x-access-token", welcome.GetProperty("refresh_token").GetString());
        (await Client.GetAsync("content/v4/search")).StatusCode.ShouldBe(HttpStatusCode.Unauthorized);

        await Restart();
        var again = await Client.PostAsJsonAsync(Server.Address + "content/v4/refresh", new { refresh_token = welcome.GetProperty("refresh_token").GetString() });
        again.StatusCode.ShouldBe(HttpStatusCode.OK);
    }

    private async Task<JsonElement> Enter()
    {
        var reply = await Client.PostAsJsonAsync("content/v4/init", new { access_key = "a-game", device_id = "x", region = "" });
        var welcome = await reply.Content.ReadFromJsonAsync<JsonElement>();
        Client.DefaultRequestHeaders.Remove("x-access-token");
        Client.DefaultRequestHeaders.Add("x-access-token", welcome.GetProperty("token").GetString());
        return welcome;
    }

    private Task<JsonElement> Get(string call) => Client.GetFromJsonAsync<JsonElement>("content/v4/" + call);
}
