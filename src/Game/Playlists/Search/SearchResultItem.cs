using Game.Config;

namespace Game.Playlists;

/// <summary>One row of a list of results.</summary>
public sealed class SearchResultItem
{
    public SearchResultType myType { get; init; }

    public ConfigSongDataSimple? dataSong { get; init; }

    public List<ConfigArtistDiscoveryItem>? listdataArtist { get; init; }
}
