using System.Globalization;

namespace Game.Config;

/// <summary>The text form of a song list: a header line, then a song a line, its cells separated by TAB.</summary>
public static class SongListReader
{
    /// <summary>The lines that hold songs.</summary>
    public static IEnumerable<string> Lines(string text)
    {
        using var reader = new StringReader(text);
        var isHeader = true;
        while (reader.ReadLine() is { } line)
        {
            if (line.Length == 0) continue;
            if (!isHeader) yield return line;
            isHeader = false;
        }
    }

    /// <summary>A blank cell leaves the field as it is; one that is no number makes it zero.</summary>
    public static void Read(string cell, ref int field)
    {
        if (string.IsNullOrWhiteSpace(cell)) return;
        _ = int.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out field);
    }

    public static void Read(string cell, ref float field)
    {
        if (string.IsNullOrWhiteSpace(cell)) return;
        _ = float.TryParse(cell, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out field);
    }

    public static void Read(string cell, ref string field)
    {
        if (!string.IsNullOrWhiteSpace(cell)) field = cell;
    }

    /// <summary>A text that may stand in double quotes.</summary>
    public static void ReadQuoted(string cell, ref string field) => Read(cell.Trim('"'), ref field);
}
