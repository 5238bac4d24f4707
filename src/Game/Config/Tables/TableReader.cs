using System.Globalization;
using System.Reflection;

namespace Game.Config;

/// <summary>Reads the text form of a table: a header line, then a record a line, its cells separated by TAB and never quoted.</summary>
public static class TableReader<T> where T : class, new()
{
    private const BindingFlags Fields = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private static readonly TableRowAttribute? Row = typeof(T).GetCustomAttribute<TableRowAttribute>(false);
    private static readonly Column[] Columns = Row == null ? [] : [.. ColumnsOf(typeof(T))];

    private readonly record struct Column(FieldInfo Field, object? Empty);

    /// <summary>Every record of the text; one cell that cannot be read refuses the whole text.</summary>
    public static List<T> Read(string text)
    {
        if (Row == null) throw new InvalidOperationException($"{typeof(T).Name} declares no columns: mark it with [TableRow]");

        var rows = new List<T>();
        var isHeader = true;
        foreach (var line in Lines(text))
        {
            if (isHeader)
                isHeader = false;
            else if (line.Length > 0 && !(Row.Comments && line.TrimStart([' ', '\t']).StartsWith("//", StringComparison.Ordinal)))
                rows.Add(ReadRow(line.Split('\t')));
        }
        return rows;
    }

    private static IEnumerable<string> Lines(string text)
    {
        using var reader = new StringReader(text);
        while (reader.ReadLine() is { } line) yield return line;
    }

    private static T ReadRow(string[] cells)
    {
        var row = new T();
        for (var i = 0; i < Columns.Length; i++)
            Columns[i].Field.SetValue(row, ReadCell(i < cells.Length ? cells[i] : "", Columns[i]));
        return row;
    }

    private static object ReadCell(string cell, Column column)
    {
        var type = column.Field.FieldType;
        if (type == typeof(string)) return cell;
        if (string.IsNullOrWhiteSpace(cell)) return column.Empty ?? Activator.CreateInstance(type)!;

        // A whole number may be written "1,000" or "12.0"; none has an exponent.
        const NumberStyles style = NumberStyles.Number;
        if (type == typeof(int) && int.TryParse(cell, style, CultureInfo.InvariantCulture, out var whole)) return whole;
        if (type == typeof(long) && long.TryParse(cell, style, CultureInfo.InvariantCulture, out var large)) return large;
        if (type == typeof(float) && float.TryParse(cell, style, CultureInfo.InvariantCulture, out var number)) return number;
        if (type == typeof(bool))
        {
            switch (cell.Trim().ToLowerInvariant())
            {
                case "true" or "1": return true;
                case "false" or "0": return false;
            }
        }
        throw new FormatException($"\"{cell}\" in column {column.Field.Name} is no {type.Name}");
    }

    private static IEnumerable<Column> ColumnsOf(Type type)
    {
        var inherited = type.BaseType is { } parent && parent != typeof(object) ? ColumnsOf(parent) : [];
        return inherited.Concat(type.GetFields(Fields)
            .Where(static field => !field.IsDefined(typeof(NotColumnAttribute)))
            .OrderBy(static field => field.MetadataToken)
            .Select(static field => new Column(field, field.GetCustomAttribute<EmptyAttribute>()?.Value)));
    }
}
