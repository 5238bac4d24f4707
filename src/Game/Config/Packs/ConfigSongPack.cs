using Game.Profile;

namespace Game.Config;

/// <summary>The table of song packs.</summary>
public partial class ConfigSongPack : GConfigDataTable<ConfigSongPackItem>
{
    private Dictionary<string, ConfigSongPackItem>? packBySong;
    private List<ConfigSongPackItem>? sortedPacks;

    public List<ConfigSongPackItem> GetAllPacks() => records;

    /// <summary>The packs meant for the player's country or for all first, then the others.</summary>
    public List<ConfigSongPackItem> GetSortedPack()
    {
        if (sortedPacks != null) return sortedPacks;
        var country = GeoLocationManager.GetCountryCode().ToUpperInvariant();
        return sortedPacks = [.. records.OrderBy(pack => pack.country == "GL" || pack.country == country ? 0 : 1)];
    }

    /// <summary>Orders the packs by their place instead, those with a playlist of the content service first.</summary>
    public void SortPosition() => sortedPacks =
        [.. records.OrderBy(static pack => string.IsNullOrWhiteSpace(pack.TrovePlaylistId) ? 1 : 0).ThenBy(static pack => pack.position)];

    public ConfigSongPackItem? GetPackById(int id) => records.Find(pack => pack.id == id);

    public ConfigSongPackItem? GetPackById(string id) => int.TryParse(id, out var number) ? GetPackById(number) : null;

    /// <summary>The first pack that holds the song.</summary>
    public ConfigSongPackItem? GetPackContanSongId(string songId)
    {
        if (packBySong == null)
        {
            packBySong = [];
            foreach (var pack in records)
            {
                foreach (var id in pack.SongIDs) packBySong.TryAdd(id, pack);
            }
        }
        return packBySong.GetValueOrDefault(songId);
    }

    public ConfigSongPackItem? GetPackContainsPromoteSongId(string songId) => records.Find(pack => pack.PromoteSongIds.Contains(songId));

    public List<ConfigSongPackItem> GetAllPacksByGroup(string group) =>
        [.. records.Where(pack => pack.group_pack == group).OrderBy(static pack => pack.position)];

    public static bool SongPackBought(string id) => PlayerDataService.Instance.GetPlayerData().songpack_buy.ContainsKey(id);

    /// <summary>Builds every pack's songs anew, after the catalogue has changed.</summary>
    public void RefreshAllPacks()
    {
        foreach (var pack in records) pack.RefreshSongDataItems();
        packBySong = null;
        sortedPacks = null;
    }

    protected override void OnDataLoaded()
    {
        packBySong = null;
        sortedPacks = null;
    }
}
