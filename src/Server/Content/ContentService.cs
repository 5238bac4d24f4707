using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Stage.Storage;

namespace Server.Content;

/// <summary>Songs, artists and their files for games that carry a token: search, single songs, licences, media.</summary>
internal sealed class ContentService
{
    private const string Root = "/content/v4", Media = "/media/", TokenHeader = "x-access-token", TimePrefix = "x-honeycomb-timestamp-";
    private const int MostPerPage = 100, LongestKey = 64;

    // What the game understands of a refusal.
    private const int InvalidAccessKey = 1;

    private static readonly TimeSpan TokenLife = TimeSpan.FromHours(1), RefreshLife = TimeSpan.FromDays(30);

    private readonly Lazy<Catalogue> songs = new(Catalogue.Shipped);
    private readonly Tickets tickets;

    /// <summary>The keys of the games that are served; without any, every game is.</summary>
    private readonly string[] keys = (Settings.Secret("ServerContentKeys") ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    private ContentService(ServerOptions options) => tickets = new Tickets(options.Data);

    private sealed record InitRequest(string? access_key);

    private sealed record RefreshRequest(string? refresh_token);

    private sealed record LicenceRequest(List<string>? song_ids);

    public static void Map(WebApplication app, ServerOptions options)
    {
        var service = new ContentService(options);
        app.MapPost(Root + "/init", Timed(service.Init));
        app.MapPost(Root + "/refresh", Timed(service.Refresh));
        app.MapGet(Root + "/search", service.ForGames(service.Search));
        app.MapGet(Root + "/artists", service.ForGames(service.Artists));
        app.MapGet(Root + "/song/{id}", service.ForGames(service.Song));
        app.MapPost(Root + "/license", service.ForGames(service.Licence));
        app.MapGet(Media + "{**file}", service.Send);
        // For those who try how music from the web plays.
        app.MapGet("/song/BurnInMe.mp3", static () => Results.File(Resources.PathOf("samples/Firstsnow.mp3")!, "audio/mpeg"));
    }

    private async Task Init(HttpContext context)
    {
        if (await context.Read<InitRequest>().ConfigureAwait(false) is not { access_key: { Length: > 0 and <= LongestKey } key } || keys.Length > 0 && !keys.Contains(key))
            await Refuse(context, StatusCodes.Status403Forbidden, InvalidAccessKey, "This access key is not known").ConfigureAwait(false);
        else
            await Welcome(context).ConfigureAwait(false);
    }

    private async Task Refresh(HttpContext context)
    {
        if (tickets.Check("refresh", (await context.Read<RefreshRequest>().ConfigureAwait(false))?.refresh_token) == null)
            await Refuse(context, StatusCodes.Status401Unauthorized, 0, "The refresh token is out of date").ConfigureAwait(false);
        else
            await Welcome(context).ConfigureAwait(false);
    }

    private Task Welcome(HttpContext context) => context.Reply(new
    {
        game = "Chordara", game_id = "chordara", product_code = "CHORDARA",
        media = $"{context.Request.Scheme}://{context.Request.Host}{Media}",
        token = tickets.Make("access", "game", TokenLife),
        refresh_token = tickets.Make("refresh", "game", RefreshLife),
    });

    private RequestDelegate ForGames(RequestDelegate answer) => Timed(context => tickets.Check("access", context.Request.Headers[TokenHeader]) != null
        ? answer(context)
        : Refuse(context, StatusCodes.Status401Unauthorized, 0, "The token is missing or out of date"));

    /// <summary>Tells games that measure their calls when each came and was answered. All of them are worth recording.</summary>
    private static RequestDelegate Timed(RequestDelegate answer) => context =>
    {
        if (!long.TryParse(context.Request.Headers[TimePrefix + "client-sent"], out var sent)) return answer(context);
        var received = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
        context.Response.OnStarting(() =>
        {
            var headers = context.Response.Headers;
            (headers[TimePrefix + "client-sent"], headers[TimePrefix + "server-received"]) = (sent.ToString(), received.ToString());
            headers[TimePrefix + "server-sent"] = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds().ToString();
            (headers["x-honeycomb-sampling-status"], headers["x-honeycomb-sampling-value"]) = ("true", "1");
            return Task.CompletedTask;
        });
        return answer(context);
    };

    private Task Search(HttpContext context) => ReplyPage(context, songs.Value.Find(Content.Search.Of(context)));

    private Task Artists(HttpContext context)
    {
        var isGenre = context.Query("type") == "genres";
        return ReplyPage(context, songs.Value.Artists(context.Query(isGenre ? "keyvalue" : "keyword"), isGenre));
    }

    private Task Song(HttpContext context) => songs.Value.Song((string)context.Request.RouteValues["id"]!) is { } song
        ? context.Reply(SingleSong.Of(song))
        : Refuse(context, StatusCodes.Status404NotFound, 0, "There is no such song");

    private async Task Licence(HttpContext context)
    {
        var asked = (await context.Read<LicenceRequest>().ConfigureAwait(false))?.song_ids ?? [];
        var licensed = asked.Where(songs.Value.Has).ToList();
        await context.Reply(new { total = licensed.Count, data = licensed }).ConfigureAwait(false);
    }

    private Task Send(HttpContext context)
    {
        if (songs.Value.FileOf(context.Request.RouteValues["file"] as string ?? "") is { } path) return context.Response.SendFileAsync(path, context.RequestAborted);
        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }

    /// <summary>Page tokens are the place at which the page begins.</summary>
    private static Task ReplyPage<T>(HttpContext context, List<T> all)
    {
        var size = int.TryParse(context.Query("limit"), out var limit) ? Math.Clamp(limit, 1, MostPerPage) : MostPerPage;
        var start = int.TryParse(context.Query("page_token"), out var token) ? Math.Clamp(token, 0, all.Count) : 0;
        var next = start + size < all.Count ? (start + size).ToString() : "";
        var previous = start > 0 ? Math.Max(0, start - size).ToString() : "";
        return context.Reply(new Page<T>(all.GetRange(start, Math.Min(size, all.Count - start)), new Paging(new Cursors(next, previous), next, previous), all.Count));
    }

    private static Task Refuse(HttpContext context, int status, int code, string message) => context.Reply(new { error = new { code, message, detail = "" } }, status);
}
