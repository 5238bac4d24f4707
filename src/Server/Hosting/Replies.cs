using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Requests and replies as JSON. Their keys are the names of the fields, as the game reads them.</summary>
internal static class Replies
{
    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static Task Reply<T>(this HttpContext context, T answer, int status = StatusCodes.Status200OK)
    {
        context.Response.StatusCode = status;
        return context.Response.WriteAsJsonAsync(answer, Format, context.RequestAborted);
    }

    /// <summary>What the client sent; null when it makes no sense as that.</summary>
    public static async Task<T?> Read<T>(this HttpContext context) where T : class
    {
        try
        {
            return await JsonSerializer.DeserializeAsync<T>(context.Request.Body, Format, context.RequestAborted).ConfigureAwait(false);
        }
        catch (Exception error) when (error is JsonException or BadHttpRequestException)
        {
            return null;
        }
    }

    public static string Query(this HttpContext context, string key) => context.Request.Query[key].ToString();
}
