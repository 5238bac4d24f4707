/*
 * Takes files by PUT and gives them out by GET, with the bodies kept in a single table under their
 * full name. Keep needs a caller with an account and leaves ownership and the limit per account to
 * one SQL statement, whose row count decides the answer. Give asks for no account and looks up
 * playlists only.
 */
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Server.Accounts;

namespace Server.Saves;

/// <summary>Small files that players leave here: playlists for anybody who knows their id, and logs for those who run the server.</summary>
internal sealed partial class SharedFiles
{
    private const int MostOfOne = 200;

    private readonly AccountBook accounts;
    private readonly Store store;

    private SharedFiles(ServerOptions options)
    {
        store = new Store(options.Data);
        accounts = new AccountBook(options, store);
        store.Run($"CREATE TABLE IF NOT EXISTS files (name TEXT PRIMARY KEY, account TEXT NOT NULL, body BLOB NOT NULL) STRICT");
    }

    public static void Map(WebApplication app, ServerOptions options)
    {
        var service = new SharedFiles(options);
        app.MapPut("/files/{**name}", async (HttpContext context, string name) => context.Response.StatusCode = await service.Keep(context, name).ConfigureAwait(false));
        app.MapGet("/files/{**name}", (HttpContext context, string name) => service.Give(context, name));
    }

    /// <summary>Whoever brought a file first may replace it.</summary>
    private async Task<int> Keep(HttpContext context, string name)
    {
        if (accounts.Of(context.Request.Headers[CloudFunctions.TokenHeader]) is not { } caller) return StatusCodes.Status401Unauthorized;
        if (!FileName().IsMatch(name)) return StatusCodes.Status400BadRequest;
        using var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body, context.RequestAborted).ConfigureAwait(false);
        // The SELECT yields a row if the name exists already or the account has fewer than 200
        // files, so somebody with 200 can still replace their own but not add another. On an
        // existing name the update applies only if the owner matches. Zero changed rows therefore
        // mean a full account or a foreign file, and both become 403.
        var kept = store.Run($"""
            INSERT INTO files SELECT {name}, {caller.Id}, {body.ToArray()}
            WHERE EXISTS (SELECT 1 FROM files WHERE name = {name}) OR (SELECT COUNT(*) FROM files WHERE account = {caller.Id}) < {MostOfOne}
            ON CONFLICT DO UPDATE SET body = excluded.body WHERE account = excluded.account
            """);
        return kept > 0 ? StatusCodes.Status204NoContent : StatusCodes.Status403Forbidden;
    }

    private Task Give(HttpContext context, string name)
    {
        // Other names get the same 404 as a missing file, without a query.
        var found = name.StartsWith("playlists/", StringComparison.Ordinal) ? store.Read($"SELECT body FROM files WHERE name = {name}", static row => (byte[])row[0]).FirstOrDefault() : null;
        context.Response.StatusCode = found == null ? StatusCodes.Status404NotFound : StatusCodes.Status200OK;
        return found == null ? Task.CompletedTask : context.Response.Body.WriteAsync(found).AsTask();
    }

    /// <summary>
    /// Unlike $, \z does not let a line break through at the end of the name.
    /// </summary>
    [GeneratedRegex(@"^(playlists|remoteGmtool)/[A-Za-z0-9_-]{1,80}\.json\z")]
    private static partial Regex FileName();
}
