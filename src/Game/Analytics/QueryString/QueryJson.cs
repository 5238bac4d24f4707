using System.Collections;
using System.Globalization;
using System.Net;
using System.Text;

namespace Game.Analytics.QueryString;

/// <summary>JSON as the server of these reports reads it: in plain letters, with long numbers as texts.</summary>
internal static class QueryJson
{
    public static string Of(object? value) => value switch
    {
        null => "null",
        string text => Text(text),
        bool flag => flag ? "true" : "false",
        int or float or double => Convert.ToDouble(value, CultureInfo.InvariantCulture).ToString("R", CultureInfo.InvariantCulture),
        IEnumerable<KeyValuePair<string, string>> map => Map(map.Select(static entry => (entry.Key, (object?)entry.Value))),
        IEnumerable<KeyValuePair<string, object?>> map => Map(map.Select(static entry => (entry.Key, entry.Value))),
        IEnumerable list => $"[{string.Join(',', list.Cast<object?>().Select(Of))}]",
        _ => Text(Convert.ToString(value, CultureInfo.InvariantCulture) ?? ""),
    };

    /// <summary>For a value within an address.</summary>
    public static string Escape(string? text) => WebUtility.UrlEncode(text) ?? "";

    private static string Map(IEnumerable<(string Key, object? Value)> entries) =>
        $"{{{string.Join(',', entries.Select(static entry => $"{Text(entry.Key)}:{Of(entry.Value)}"))}}}";

    private static string Text(string text)
    {
        var written = new StringBuilder("\"");
        foreach (var letter in text)
        {
            if (letter is '"' or '\\') written.Append('\\').Append(letter);
            else if (letter is >= ' ' and <= '~') written.Append(letter);
            else written.Append(CultureInfo.InvariantCulture, $"\\u{(int)letter:x4}");
        }
        return written.Append('"').ToString();
    }
}
