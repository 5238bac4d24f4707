using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Requests that come as a web form whose field "data" is a JSON object.</summary>
internal static class Forms
{
    /// <param name="answer">Told what was sent; a value that is no object where that is nothing, or makes no sense.</param>
    public static void MapForm(this WebApplication app, string path, Func<HttpContext, JsonElement, object> answer) => app.MapPost(path, async context =>
        await context.Reply(answer(context, await Read(context).ConfigureAwait(false))).ConfigureAwait(false));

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
