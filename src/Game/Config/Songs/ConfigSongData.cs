namespace Game.Config;

/// <summary>
/// One song list: its records in the list's order, found by id, content id, tag and category in constant time.
/// A new list means a new table; once installed it is only read.
/// </summary>
public partial class ConfigSongData : GConfigDataTable<ConfigSongDataItem>
{
    private Dictionary<string, ConfigSongDataItem>? byTroveID;

    /// <summary>Which list this is; set by the owner as it installs the table.</summary>
    public SongConfigType mSongType = SongConfigType.None;

    /// <summary>By catalogue id; also finds songs that are not offered in the player's country.</summary>
    public ConfigSongDataItem? GetSongDataItemById(int id) => FindRecordByIndex("id", id);

    /// <summary>By catalogue id when there is one, else by the content service's id.</summary>
    public ConfigSongDataItem? GetSongDataItemById(int id, string? troveID)
    {
        if (id > 0) return GetSongDataItemById(id);
        return string.IsNullOrEmpty(troveID) ? null : ByTroveID.GetValueOrDefault(troveID);
    }

    public ConfigSongDataItem? GetSongDataItemById(string idText) =>
        int.TryParse(idText, out var id) && id.ToString() == idText ? records.Find(song => song.id == id) : null;

    public ConfigSongDataItem? GetSongByTypeSong(string type) => FindRecordByIndex("typeSong", type);

    public List<ConfigSongDataItem>? GetAllHotSong() => FindRecordsByIndex("typeSong", "HOT");

    public List<ConfigSongDataItem>? GetAllNewSong() => FindRecordsByIndex("typeSong", "NEW");

    public List<ConfigSongDataItem>? GetListSongsWithCategory(int category) => FindRecordsByIndex("Category", category);

    /// <summary>The song's place in the list, counted from 1; 0 when it is not there.</summary>
    public int GetIndexSong(int id) => records.FindIndex(song => song.id == id) + 1;

    public bool CheckExistInRecord(int id) => GetIndexSong(id) > 0;

    public ConfigSongDataItem GetFirstSong() => records[0];

    public ConfigSongDataItem GetLastSong() => records[^1];

    public List<ConfigSongDataItem> GetAllSong() => [.. records];

    public List<ConfigSongDataItem> GetAllSongInRecord() => records;

    public List<string> GetAllIdSongs() => records.ConvertAll(static song => song.GetCorrectSongId());

    /// <summary>Adds a song that did not come from the list's text.</summary>
    public void AppendAutoContentForTest(ConfigSongDataItem song, int position)
    {
        records.Insert(position, song);
        OnDataLoaded();
    }

    /// <summary>Takes out a song that may not be offered.</summary>
    public void RemoveFromIndex(ConfigSongDataItem? song)
    {
        if (song == null) return;
        records.RemoveAll(known => ReferenceEquals(known, song));
        byTroveID?.Remove(song.troveID);
        if (song.id > 0) DeleteRecordByIndex("id", song.id);
    }

    protected override void OnDataLoaded()
    {
        byTroveID = null;
        foreach (var _ in BuildIndices()) { }
    }

    /// <summary>One index a step, so that a large list can spread them over frames.</summary>
    private IEnumerable<string> BuildIndices()
    {
        RebuildIndexField("id", static song => song.id);
        yield return "id";
        RebuildIndexField("typeSong", static song => song.typeSong);
        yield return "typeSong";
        RebuildIndexField("Category", static song => song.Category);
    }

    private Dictionary<string, ConfigSongDataItem> ByTroveID
    {
        get
        {
            if (byTroveID != null) return byTroveID;
            byTroveID = new Dictionary<string, ConfigSongDataItem>(count);
            foreach (var song in records)
            {
                if (song.troveID.Length > 0) byTroveID.TryAdd(song.troveID, song);
            }
            return byTroveID;
        }
    }
}
