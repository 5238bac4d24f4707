using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Server.Accounts;

namespace Server;

/// <summary>Requests that come as a web form whose field "data" is a JSON object.</summary>
internal static class Forms
{
    private const int NotKnown = -2;

    /// <param name="answer">Told what was sent; a value that is no object where that is nothing, or makes no sense.</param>
    public static void MapForm(this WebApplication app, string path, Func<HttpContext, JsonElement, object> answer) => app.MapPost(path, async context =>
        await context.Reply(answer(context, await Read(context).ConfigureAwait(false))).ConfigureAwait(false));

    /// <summary>The same for requests that only somebody with an account may make.</summary>
    public static void MapOwnForm(this WebApplication app, string path, AccountBook accounts, Func<Account, JsonElement, object> answer) => app.MapForm(path, (context, sent) =>
        accounts.Of(context.Request.Headers[CloudFunctions.TokenHeader]) is { } caller ? answer(caller, sent) : new { result_code = NotKnown, detail = "Sign in first" });

    private static async Task<JsonElement> Read(HttpContext context)
    {
        try
        {
            if (!context.Request.HasFormContentType) return default;
            var form = await context.Request.ReadFormAsync(context.RequestAborted).ConfigureAwait(false);
            return form["data"].ToString() is { Length: > 0 } data ? JsonSerializer.Deserialize<JsonElement>(data) : default;
        }
        catch (Exception error) when (error is JsonException or InvalidDataException or BadHttpRequestException)
        {
            return default;
        }
    }
}
