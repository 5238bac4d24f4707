namespace Game.Config;

/// <summary>Orders songs by their catalogue id.</summary>
public class SortConfigSongDataItem : IComparer<ConfigSongDataItem>
{
    public int Compare(ConfigSongDataItem? x, ConfigSongDataItem? y) => Comparer<int?>.Default.Compare(x?.id, y?.id);
}
