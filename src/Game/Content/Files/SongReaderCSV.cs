namespace Game.Content;

/// <summary>Columns for songs of the service, read from a table with commas or tabs between its cells.</summary>
public sealed class SongReaderCSV
{
    // The first of these that the table has.
    private static readonly string[] IdColumns = ["trove_id_v3", "trove_v3_id", "trove_id"];

    private readonly Dictionary<string, List<SongParam>> columns = [];

    public int SongCount => columns.Count;

    /// <summary>The song's columns; none for a song that the table lacks.</summary>
    public List<SongParam> GetSongParams(string songId) => columns.GetValueOrDefault(songId) ?? [];

    /// <summary>Null for a table without a column of ids. Of two rows for a song the later one counts.</summary>
    public static SongReaderCSV? ReadFromText(string text)
    {
        var lines = text.Split('\n').Select(static line => line.TrimEnd('\r')).ToList();
        var delimiter = lines[0].Contains(',') ? ',' : '\t';
        var header = lines[0].Split(delimiter).Select(static name => name.Trim()).ToList();
        if (IdColumns.FirstOrDefault(header.Contains) is not { } idColumn) return null;

        var table = new SongReaderCSV();
        var at = header.IndexOf(idColumn);
        foreach (var cells in lines.Skip(1).Select(line => line.Split(delimiter)))
        {
            if (cells.Length <= at || string.IsNullOrWhiteSpace(cells[at])) continue;
            table.columns[cells[at]] = [.. header.Zip(cells, static (key, value) => new SongParam { key = key, value = value }).Where(column => column.key != idColumn)];
        }
        return table;
    }
}
