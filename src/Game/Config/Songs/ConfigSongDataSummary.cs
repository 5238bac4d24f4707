namespace Game.Config;

/// <summary>Every catalogue song by its id, whichever list it came from. The list that registers an id first keeps it.</summary>
public class ConfigSongDataSummary
{
    /// <summary>The pack whose songs a partner's subscribers get.</summary>
    private const int PartnerPack = 100001;

    private readonly Dictionary<SongConfigType, List<int>> TotalIDConfig = [];

    public Dictionary<int, ConfigSongDataSimple> ListSongDataSimple { get; set; } = [];

    /// <summary>Enters a list's songs, in place of those that the list of the same kind before it entered.</summary>
    public void Register(ConfigSongData table)
    {
        CleanSongType(table.mSongType);
        var ids = new List<int>(table.count);
        foreach (var song in table)
        {
            if (ListSongDataSimple.ContainsKey(song.id)) continue;
            var simple = (ConfigSongDataSimple)song;
            simple.songConfigType = table.mSongType;
            ListSongDataSimple[song.id] = simple;
            ids.Add(song.id);
        }
        TotalIDConfig[table.mSongType] = ids;
    }

    public void CleanSongType(SongConfigType type)
    {
        if (!TotalIDConfig.Remove(type, out var ids)) return;
        foreach (var id in ids) ListSongDataSimple.Remove(id);
        LogV2.Log("Remove count = " + ids.Count);
    }

    /// <summary>The full record, from the list that the summary names.</summary>
    public ConfigSongDataItem? GetSongDataItem(int id)
    {
        if (!ListSongDataSimple.TryGetValue(id, out var song)) return null;
        var owner = ConfigManager.Instance;
        switch (song.songConfigType)
        {
            case SongConfigType.Main: return owner.configSongData?.GetSongDataItemById(id);
            case SongConfigType.Genre: return owner.ConfigGenreSong?.GetSongDataItemById(id);
            case SongConfigType.Online: return owner.ConfigOnlineSong?.GetSongDataItemById(id);
            case SongConfigType.SongShard: return owner.ConfigSongShard?.GetSongDataItemById(id);
            case SongConfigType.Amazon:
                if (owner.configSongPack?.GetPackById(PartnerPack) is { } pack) return pack.ChildSongItems?.Find(child => child.id == id);
                LogV2.LogError("album for amazon not exist");
                return null;
            default:
                LogV2.LogError("SongConfigType is not define: " + song.songConfigType);
                return null;
        }
    }

    /// <summary>The song is still offered: a pack's song only while a pack lists it.</summary>
    public bool isSongAvailable(int id)
    {
        if (!ListSongDataSimple.TryGetValue(id, out var song)) return false;
        var needsPack = song.songUnlockType is SongTypes.PACK or SongTypes.PACK_POPULAR or SongTypes.PACK_POPULAR_NOR or SongTypes.AMAZON_PRIME;
        return !needsPack || ConfigManager.Instance.configSongPack is not { } packs || packs.GetPackContanSongId(id.ToString()) != null;
    }

    public void RemoveSongFromMainList(int id)
    {
        ListSongDataSimple.Remove(id);
        TotalIDConfig.GetValueOrDefault(SongConfigType.Main)?.Remove(id);
    }

    public bool CheckSonglistAvailable(List<int>? ids) => ids is { Count: > 0 } && ids.TrueForAll(id => GetSongDataItem(id) != null);

    public List<ConfigSongDataItem?> ListSongDataByGenre(string genre, SongConfigType type) =>
        [.. ListSongDataSimple.Values
            .Where(song => song.genre == genre && (type == SongConfigType.None || song.songConfigType == type))
            .Select(song => GetSongDataItem(song.ID))];

    public void SetIgnoreTrove(IEnumerable<int> ids)
    {
        foreach (var id in ids)
        {
            if (ListSongDataSimple.TryGetValue(id, out var song)) song.ignoreTrove = true;
        }
    }

    public bool IsUsingTrove(int id) => !ListSongDataSimple.TryGetValue(id, out var song) || !song.ignoreTrove;

    public void ClearData()
    {
        ListSongDataSimple.Clear();
        TotalIDConfig.Clear();
    }
}
