using Game.Config;

namespace Game.Playlists;

/// <summary>The order of found songs: those of the player's country first, and among them those of the artists that were found too.</summary>
internal static class SearchOrder
{
    public static IEnumerable<ConfigSongDataSimple> Of(List<ConfigSongDataSimple> songs, List<ConfigArtistDiscoveryItem> artists, string country)
    {
        var places = new Dictionary<string, int>();
        for (var i = 0; i < artists.Count; i++) places.TryAdd(artists[i].id, i);
        country = country.ToUpperInvariant();
        return songs.OrderBy(song => song.countryCode == country ? 0 : 1).ThenBy(song => places.GetValueOrDefault(song.singerID, int.MaxValue));
    }
}
