/*
 * Finds artists by id through an index rebuilt on load, and lists them by position.
 */
namespace Game.Config;

/// <summary>The artists of the discovery screen.</summary>
public class ConfigArtistDiscovery : GConfigDataTable<ConfigArtistDiscoveryItem>
{
    private List<ConfigArtistDiscoveryItem>? sortedArtist;

    public ConfigArtistDiscoveryItem? GetArtistById(string id) => FindRecordByIndex("id", id);

    /// <summary>
    /// Sorted once, on the first call, so load the rows before asking. Equal positions keep table
    /// order.
    /// </summary>
    public List<ConfigArtistDiscoveryItem> GetSortedArtist() => sortedArtist ??= [.. records.OrderBy(static artist => artist.position)];

    protected override void OnDataLoaded() => RebuildIndexField<string>("id");
}
