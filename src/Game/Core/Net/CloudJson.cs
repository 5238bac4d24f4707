/*
 * Converts both ways by recursion: Encode builds a JsonNode tree from plain values, and Decode
 * turns parsed elements back into dictionaries, lists and simple values. The public methods only
 * handle the outermost object and the text.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Core;

/// <summary>The loose JSON of cloud calls: maps by name, lists, texts, numbers and flags.</summary>
public static class CloudJson
{
    /// <summary>
    /// The cast selects the private overload; without it the call would bind to this very method.
    /// </summary>
    public static string Encode(IReadOnlyDictionary<string, object?> parameters) => Encode((object)parameters)!.ToJsonString(JsonMapper.Options);

    /// <summary>Whole numbers come as long, others as double. A text that is no JSON object throws a <see cref="JsonException"/>.</summary>
    public static Dictionary<string, object?> Decode(string json)
    {
        // The document is disposed on return, so the private Decode must copy everything at once,
        // hence ToDictionary and ToList rather than lazy queries.
        using var document = JsonDocument.Parse(json);
        return Decode(document.RootElement) as Dictionary<string, object?> ?? throw new JsonException("The reply is not a JSON object");
    }

    /// <summary>
    /// Maps need values typed as object: a Dictionary&lt;string, int&gt; matches no case and
    /// throws, as does a sequence that is no IList.
    /// </summary>
    private static JsonNode? Encode(object? value) => value switch
    {
        null => null,
        string text => JsonValue.Create(text),
        bool flag => JsonValue.Create(flag),
        byte or sbyte or short or ushort or int or uint or long => JsonValue.Create(Convert.ToInt64(value)),
        ulong large => JsonValue.Create(large),
        float real => JsonValue.Create(real),
        double real => JsonValue.Create(real),
        decimal real => JsonValue.Create(real),
        IEnumerable<KeyValuePair<string, object?>> map => new JsonObject(map.Select(entry => KeyValuePair.Create(entry.Key, Encode(entry.Value)))),
        IList list => new JsonArray([.. list.Cast<object?>().Select(Encode)]),
        _ => throw new ArgumentException("Unable to encode objects of type " + value.GetType().Name),
    };

    /// <summary>
    /// So 5 comes as long, while 5.0, 5e0 and 9223372036854775808, one above the range of long,
    /// come as double. The cast to object stops the conditional from widening the long to double. A
    /// name that occurs twice in one object makes ToDictionary throw an ArgumentException.
    /// </summary>
    private static object? Decode(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => element.EnumerateObject().ToDictionary(entry => entry.Name, entry => Decode(entry.Value)),
        JsonValueKind.Array => element.EnumerateArray().Select(Decode).ToList(),
        JsonValueKind.String => element.GetString(),
        JsonValueKind.Number => element.GetRawText().AsSpan().ContainsAny(".eE") || !element.TryGetInt64(out var whole) ? (object)element.GetDouble() : whole,
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    };
}
