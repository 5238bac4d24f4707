using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Game.Services;

/// <summary>Writes parameters as JSON. A text that is itself JSON goes in as such, so that values of the remote configuration stay readable.</summary>
public static class JsonUtils
{
    public static string DictionaryToJson(IDictionary? inputDict, bool format = false, bool checkJsonInString = true)
    {
        var text = GDKPool.GetStringBuilder(1);
        Write(text, inputDict, format, checkJsonInString);
        return GDKPool.ReturnString(text);
    }

    private static void Write(StringBuilder text, IDictionary? map, bool format, bool checkJsonInString)
    {
        if (map == null)
        {
            text.Append("{}");
            return;
        }
        var separator = "";
        text.Append('{');
        foreach (DictionaryEntry entry in map)
        {
            if (Convert.ToString(entry.Key, CultureInfo.InvariantCulture) is not { Length: > 0 } key)
                continue;
            text.Append(separator);
            separator = ",";
            if (format)
                text.Append('\n');
            WriteText(text, key);
            text.Append(':');
            WriteValue(text, entry.Value, format, checkJsonInString);
        }
        text.Append(format ? "\n}" : "}");
    }

    private static void WriteValue(StringBuilder text, object? value, bool format, bool checkJsonInString)
    {
        switch (value)
        {
            case null:
                text.Append("null");
                break;
            case string raw when checkJsonInString && IsJson(raw):
                text.Append(raw);
                break;
            case string raw:
                WriteText(text, raw);
                break;
            case float.NaN or float.PositiveInfinity or float.NegativeInfinity or double.NaN or double.PositiveInfinity or double.NegativeInfinity:
                // JSON has no such numbers.
                text.Append("null");
                break;
            case not null when NumericValidationHelper.IsNumeric(value):
                text.Append(((IFormattable)value).ToString(null, CultureInfo.InvariantCulture));
                break;
            case bool isTrue:
                text.Append(isTrue ? "true" : "false");
                break;
            case IDictionary inner:
                Write(text, inner, format, checkJsonInString: true);
                break;
            case IList list:
                WriteList(text, list, format);
                break;
            default:
                text.Append(JsonSerializer.Serialize(value, value.GetType(), JsonMapper.Options));
                break;
        }
    }

    private static void WriteList(StringBuilder text, IList list, bool format)
    {
        text.Append('[');
        for (var i = 0; i < list.Count; i++)
        {
            text.Append(i > 0 ? "," : "").Append(format ? "\n" : "");
            WriteValue(text, list[i], format, checkJsonInString: false);
        }
        text.Append(format ? "\n]" : "]");
    }

    /// <summary>Brackets at both ends are not enough: "[Live]" is a title.</summary>
    private static bool IsJson(string text)
    {
        if (text is not (['{', .., '}'] or ['[', .., ']']))
            return false;
        try
        {
            using var _ = JsonDocument.Parse(text);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private static void WriteText(StringBuilder text, string raw)
    {
        text.Append('"');
        foreach (var character in raw)
        {
            _ = character switch
            {
                '"' => text.Append("\\\""),
                '\\' => text.Append(@"\\"),
                '\b' => text.Append("\\b"),
                '\f' => text.Append("\\f"),
                '\n' => text.Append("\\n"),
                '\r' => text.Append("\\r"),
                '\t' => text.Append("\\t"),
                < ' ' => text.Append($"\\u{(int)character:X4}"),
                _ when char.IsSurrogate(character) => text.Append($"\\u{(int)character:X4}"),
                _ => text.Append(character),
            };
        }
        text.Append('"');
    }
}
