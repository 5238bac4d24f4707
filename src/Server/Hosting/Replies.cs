using System.Text.Json;
using System.Text.Json.Serialization;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Requests and replies as JSON. Their keys are the names of the fields, as the game reads them.</summary>
internal static class Replies
{
    private static readonly JsonSerializerOptions Format = new() { IncludeFields = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static readonly JsonSerializerOptions Taken = new(Format) { Converters = { new TextsOnly() } };

    private const int LongestName = 200;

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
            return await JsonSerializer.DeserializeAsync<T>(context.Request.Body, Taken, context.RequestAborted).ConfigureAwait(false);
        }
        catch (Exception error) when (error is JsonException or BadHttpRequestException)
        {
            return null;
        }
    }

    /// <summary>What a text among the parameters holds; null when it makes no sense as that.</summary>
    public static T? ReadText<T>(string? text) where T : class
    {
        try
        {
            return string.IsNullOrEmpty(text) ? null : JsonSerializer.Deserialize<T>(text, Taken);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static string Query(this HttpContext context, string key) => context.Request.Query[key].ToString();

    /// <summary>Of a list of names only the texts count: clients may put anything between them.</summary>
    private sealed class TextsOnly : JsonConverter<List<string>>
    {
        public override List<string> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            [.. JsonSerializer.Deserialize<List<JsonElement>>(ref reader)!.Select(static entry => entry.AsText(LongestName)).OfType<string>()];

        public override void Write(Utf8JsonWriter writer, List<string> value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
