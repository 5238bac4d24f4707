using System.Data.Common;
using System.Globalization;
using System.Text;

namespace Game.Analytics;

/// <summary>The rows that a query gave, as text.</summary>
public sealed class SQLiteResult
{
    public List<Dictionary<int, string>> rows = [];

    public void ConvertFrom(DbDataReader? reader)
    {
        while (reader?.Read() == true)
        {
            var row = new Dictionary<int, string>(reader.FieldCount);
            for (var i = 0; i < reader.FieldCount; i++) row[i] = Convert.ToString(reader.GetValue(i), CultureInfo.InvariantCulture) ?? "";
            rows.Add(row);
        }
    }

    public Dictionary<int, string> GetRow(int rowIndex) => rows.ElementAtOrDefault(rowIndex) ?? [];

    public string GetValueInRow(int rowIndex, int colIndex) => GetRow(rowIndex).GetValueOrDefault(colIndex, "");

    /// <summary>The smallest number there is where there is no such cell, and 0 for what is no number.</summary>
    public int GetIntValueInRow(int rowIndex, int colIndex) => Read(rowIndex, colIndex, int.MinValue);

    /// <inheritdoc cref="GetIntValueInRow"/>
    public long GetLongValueInRow(int rowIndex, int colIndex) => Read(rowIndex, colIndex, long.MinValue);

    /// <summary>True for the word only: 1 is no truth here.</summary>
    public bool GetBoolValueInRow(int rowIndex, int colIndex) => bool.TryParse(GetValueInRow(rowIndex, colIndex), out var value) && value;

    /// <summary>All cells, a tab after each and an empty line after each row.</summary>
    public string ToStringFull()
    {
        var text = new StringBuilder();
        foreach (var row in rows)
        {
            foreach (var (_, cell) in row) text.Append(cell).Append('\t');
            text.Append("\n\n");
        }
        return text.ToString();
    }

    private T Read<T>(int rowIndex, int colIndex, T missing) where T : struct, IParsable<T> =>
        !GetRow(rowIndex).TryGetValue(colIndex, out var cell) ? missing : T.TryParse(cell, CultureInfo.InvariantCulture, out var value) ? value : default;
}
