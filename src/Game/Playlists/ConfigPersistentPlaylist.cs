using Game.Config;

namespace Game.Playlists;

/// <summary>The playlists that come with the game.</summary>
public sealed class ConfigPersistentPlaylist
{
    public const string FileName = "Playlist_songdata";

    private readonly List<PersistentPlaylist> records = [];

    public static ConfigPersistentPlaylist Shipped()
    {
        var table = new ConfigPersistentPlaylist();
        table.ManualParse(ShippedTables.Text(FileName) ?? "");
        return table;
    }

    public List<PersistentPlaylist> GetSortedPlaylists() => [.. records];

    /// <summary>Adds the rows of a table, up to its first empty line.</summary>
    public void ManualParse(string content)
    {
        foreach (var line in content.ReplaceLineEndings("\n").Split('\n').Skip(1).TakeWhile(static line => !string.IsNullOrWhiteSpace(line)))
        {
            var cells = line.Split('\t');
            string Cell(int index) => cells.ElementAtOrDefault(index) ?? "";
            records.Add(new PersistentPlaylist
            {
                position = Number(Cell(0)),
                name = Cell(1),
                songIds = cells.Length > 2 ? [.. cells[2].Split(';')] : [],
                avatarId = Number(Cell(3)),
                avatarUrl = Cell(4),
                widecardUrl = Cell(5),
            });
        }
    }

    private static int Number(string text) => int.TryParse(text, out var number) ? number : 0;
}
