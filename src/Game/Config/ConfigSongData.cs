namespace Game.Config;

/// <summary>One song list: its records in the list's order, found by id in constant time.</summary>
public partial class ConfigSongData : IEnumerable<ConfigSongDataItem>
{
    public SongConfigType mSongType = SongConfigType.None;
    public readonly List<ConfigSongDataItem> records = [];

    private readonly Dictionary<int, ConfigSongDataItem> byId = [];
    private readonly Dictionary<string, ConfigSongDataItem> byTrove = [];

    public int count => records.Count;

    public void Add(ConfigSongDataItem song)
    {
        records.Add(song);
        byId.TryAdd(song.id, song);
        if (song.troveID.Length > 0) byTrove.TryAdd(song.troveID, song);
    }

    public ConfigSongDataItem? GetSongDataItemById(int id) => byId.GetValueOrDefault(id);

    /// <summary>By catalogue id when there is one, else by the content service's id.</summary>
    public ConfigSongDataItem? GetSongDataItemById(int id, string? troveID) =>
        id > 0 ? GetSongDataItemById(id) : byTrove.GetValueOrDefault(troveID ?? "");

    public List<ConfigSongDataItem> GetAllSong() => [.. records];

    public IEnumerator<ConfigSongDataItem> GetEnumerator() => records.GetEnumerator();

    System.Collections.IEnumerator System.Collections.IEnumerable.GetEnumerator() => GetEnumerator();
}
