namespace Game.Config;

// The lists that screens ask for; a new list each time, in table order.
public partial class ConfigSongData
{
    /// <summary>Any category of 0 or more.</summary>
    public const int ALL = -2;

    private List<ConfigSongDataItem>? listPopularSong;

    public List<ConfigSongDataItem> GetSongsByGenre(string genre) =>
        records.FindAll(song => IsOutsidePacks(song) && song.genre.Equals(genre, StringComparison.OrdinalIgnoreCase));

    /// <summary>The songs of the weekly chart in its order, each with its entry.</summary>
    public List<ConfigSongDataItem> GetListChart()
    {
        var songs = new List<ConfigSongDataItem>();
        foreach (var entry in ChartRankingManager.Instance.data ?? [])
        {
            // Not by the index, which also knows songs that the player's country is not offered.
            if (records.Find(song => song.id == entry.id) is not { } song) continue;
            song.chartData = entry;
            songs.Add(song);
        }
        return songs;
    }

    /// <summary>The songs on one page of the home map, which shows the list in pages of as many songs as it has slots.</summary>
    public List<ConfigSongDataItem> GetSongListByMap(int pageIndex)
    {
        var start = GetSongIndexFromMap(pageIndex);
        var slots = ConfigManager.Instance.configMapData?.maps[pageIndex].items.Count ?? 0;
        return start >= count ? [] : records.GetRange(start, Math.Min(slots, count - start));
    }

    /// <summary>Where in the list a page of the home map begins.</summary>
    public int GetSongIndexFromMap(int pageIndex) =>
        ConfigManager.Instance.configMapData?.maps.Take(pageIndex).Sum(static page => page.items.Count) ?? 0;

    public List<ConfigSongDataItem> GetSongNormalWithLevel(int level) =>
        records.FindAll(song => song.priceRuby < 1 && song.levelUnlock > 0 && song.levelUnlock <= level);

    public List<ConfigSongDataItem> GetSongsUnlockByLevel(int level) => records.FindAll(song => song.levelUnlock == level);

    public List<ConfigSongDataItem> GetAllLocalSong() => records.FindAll(static song => song.IsLocalFile);

    public List<ConfigSongDataItem> GetPopularSongs() => listPopularSong ??= records.FindAll(static song => song.Types_S == SongTypes.PACK_POPULAR);

    /// <summary>The game has no songs for the daily reward.</summary>
    public List<ConfigSongDataItem> GetAllSongDailyReward() => records.FindAll(static song => song.IsSongDailyRewardEvent());

    public List<ConfigSongDataItem> GetSongEventOpenFromBox() => [];

    /// <summary>The lowest price in diamonds, 50 when nothing has one.</summary>
    public int GetMinimumPriceSong()
    {
        var lowest = records.Where(static song => song.priceRuby > 0).Select(static song => song.priceRuby).DefaultIfEmpty().Min();
        LogV2.Log("GetMinimumPriceSong " + lowest);
        return lowest > 0 ? lowest : 50;
    }

    internal static bool IsIn(ConfigSongDataItem song, int category) => category == ALL ? song.Category >= 0 : song.Category == category;

    internal static bool IsOutsidePacks(ConfigSongDataItem song) =>
        song.Types_S != SongTypes.POPULAR && !song.Types_S.ToString().Contains("PACK", StringComparison.Ordinal);
}
