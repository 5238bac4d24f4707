using System.Globalization;

namespace Game.Config;

/// <summary>
/// Lists written as text, their pieces separated by "," or ";". A piece that holds a blank is dropped:
/// published lists count on it, so write no blank after a separator.
/// </summary>
public static class TextList
{
    private static readonly char[] Separators = [',', ';'];

    public static List<string> Texts(string? text)
    {
        var list = new List<string>();
        if (string.IsNullOrEmpty(text)) return list;
        foreach (var piece in text.Split(Separators, StringSplitOptions.RemoveEmptyEntries))
        {
            if (!piece.Contains(' ')) list.Add(piece.Trim());
        }
        return list;
    }

    /// <summary>Names may hold blanks, as "Hiphop / Rap" does.</summary>
    public static List<string> Names(string? text) =>
        [.. (text ?? "").Split(Separators, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)];

    /// <summary>The numbers of a list; a piece that is no number is left out, with a line in the log.</summary>
    public static List<float> Floats(string? text)
    {
        var list = new List<float>();
        foreach (var piece in Texts(text))
        {
            if (float.TryParse(piece, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number)) list.Add(number);
            else LogV2.LogError($"Error:{piece},{text}, no number");
        }
        return list;
    }
}
