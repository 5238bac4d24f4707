using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server;

/// <summary>Reads what a client sent, whatever it is: a value of another kind counts as absent, a long text is cut.</summary>
internal static class Sent
{
    public static string? Text(this JsonElement from, string key, int longest) =>
        from.ValueKind == JsonValueKind.Object && from.TryGetProperty(key, out var value) ? value.AsText(longest) : null;

    public static int? Number(this JsonElement from, string key, int most = int.MaxValue) =>
        from.ValueKind == JsonValueKind.Object && from.TryGetProperty(key, out var value) && value.AsNumber() is { } number ? Math.Clamp(number, 0, most) : null;

    public static string? AsText(this JsonElement value, int longest)
    {
        if (value.ValueKind != JsonValueKind.String) return null;
        try
        {
            var text = string.Concat(value.GetString()!.Where(static letter => !char.IsControl(letter) || letter == '\n'));
            if (text.Length <= longest) return text;
            return text[..(char.IsHighSurrogate(text[longest - 1]) ? longest - 1 : longest)];
        }
        // Half a letter cannot be written down again.
        catch (InvalidOperationException)
        {
            return null;
        }
    }

    public static int? AsNumber(this JsonElement value) =>
        value.ValueKind == JsonValueKind.Number && value.GetDouble() is >= int.MinValue and <= int.MaxValue and var number ? (int)number : null;

    /// <summary>Copies the texts and numbers of these names.</summary>
    public static void Copy(this JsonElement from, JsonObject to, string[] texts, string[] numbers, int longest, int most)
    {
        foreach (var key in texts)
            if (from.Text(key, longest) is { } text) to[key] = text;
        foreach (var key in numbers)
            if (from.Number(key, most) is { } number) to[key] = number;
    }
}
