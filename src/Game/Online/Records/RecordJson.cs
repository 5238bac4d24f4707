using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>Reads and writes the fields of battle records. What is absent, or of another kind, leaves a field as it was.</summary>
internal static class RecordJson
{
    public static void Read(this JsonObject json, string key, ref string? field)
    {
        if (json[key] is JsonValue value && value.TryGetValue(out string? text)) field = text;
    }

    /// <summary>A fraction is cut off.</summary>
    public static void Read(this JsonObject json, string key, ref int field) => field = json.Whole(key) ?? field;

    public static void Read(this JsonObject json, string key, ref float field) => field = (float?)json.Number(key) ?? field;

    public static void Read(this JsonObject json, string key, ref bool field)
    {
        if (json[key] is JsonValue value && value.TryGetValue(out bool flag)) field = flag;
    }

    public static int? Whole(this JsonObject json, string key) => json.Number(key) is { } number ? (int)Math.Clamp(number, int.MinValue, int.MaxValue) : null;

    public static string? Text(this JsonObject json, string key)
    {
        string? text = null;
        json.Read(key, ref text);
        return text;
    }

    /// <summary>Leaves out what is empty.</summary>
    public static void Write(this JsonObject json, string key, string? text)
    {
        if (!string.IsNullOrEmpty(text)) json[key] = text;
    }

    /// <summary>Leaves out 0.</summary>
    public static void Write(this JsonObject json, string key, int number)
    {
        if (number != 0) json[key] = number;
    }

    private static double? Number(this JsonObject json, string key) => json[key] is JsonValue value && value.GetValueKind() == JsonValueKind.Number
        ? value.TryGetValue(out double real) ? real : value.TryGetValue(out int whole) ? whole : value.TryGetValue(out float single) ? single : null
        : null;
}
