namespace Game.Config;

/// <summary>The special songs: a list of their own, offered by country.</summary>
public class ConfigSpecialSong : GConfigDataTable<ConfigSpecialSongItem>
{
    private List<ConfigSpecialSongItem>? sorted_list;

    public SongConfigType mSongType = SongConfigType.Special;

    /// <summary>The songs offered to the player, in the order in which they show.</summary>
    public List<ConfigSpecialSongItem> GetSongSpecialDataItems()
    {
        if (sorted_list != null) return sorted_list;
        var country = GeoLocationManager.GetCountryCode();
        return sorted_list = [.. records.Where(song => song.SongIsContry(country)).OrderBy(static song => song.index)];
    }

    public ConfigSpecialSongItem? GetSongDataById(int id) => GetSongSpecialDataItems().Find(song => song.id == id);

    public void SummarySongID()
    {
        foreach (var row in records)
        {
            var song = (ConfigSongDataSimple)row.GetSongItem();
            song.songConfigType = SongConfigType.Special;
            ConfigManager.Instance.ConfigSongDataSummary.ListSongDataSimple[row.id] = song;
        }
    }

    protected override void OnDataLoaded()
    {
        sorted_list = null;
        RebuildIndexField<int>("id");
    }
}
