/*
 * Finds artists and genres by ID through an index rebuilt after a load, and divides the rows into
 * two dictionaries on request.
 */
namespace Game.Config;

/// <summary>Artists and genres in one table.</summary>
public class ConfigArtistAndGenreData() : GConfigDataTable<ConfigArtistAndGenreItem>("ConfigArtistData")
{
    public Dictionary<int, ConfigArtistAndGenreItem> ListGenreItem { get; } = [];

    public Dictionary<int, ConfigArtistAndGenreItem> ListArtistItem { get; } = [];

    public ConfigArtistAndGenreItem? GetQuestItemById(int id) => FindRecordByIndex("ID", id);

    /// <summary>
    /// Call it after loading, as OnDataLoaded does not. ID 20000 is still a genre, 20001 an artist;
    /// the first of duplicate IDs stays.
    /// </summary>
    public void SplitArtistAndGenre()
    {
        ListGenreItem.Clear();
        ListArtistItem.Clear();
        foreach (var row in records) (row.IsArtist ? ListArtistItem : ListGenreItem).TryAdd(row.ID, row);
    }

    protected override void OnDataLoaded() => RebuildIndexField<int>("ID");
}
