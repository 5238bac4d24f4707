using Game.Config;

namespace Game.Profile;

/// <summary>The catalogue as the player has it: which songs they own, and which they like.</summary>
public static class OwnedSongs
{
    /// <summary>A tab of the older song list, narrowed to a category.</summary>
    public static List<ConfigSongDataItem> GetSongListFilter(this ConfigSongData songs, SongListTabType tab, int category) => tab switch
    {
        SongListTabType.NORMAL => songs.records.FindAll(song => song.priceRuby < 1 && ConfigSongData.IsIn(song, category)),
        SongListTabType.PREMIUM => songs.records.FindAll(song => (song.priceRuby > 0 || song.priceCoin > 0) && !song.UnlockWithVideo && ConfigSongData.IsIn(song, category)),
        SongListTabType.FARIVOTE => songs.GetListFavorite().FindAll(song => ConfigSongData.IsIn(song, category)),
        SongListTabType.SONGS => songs.records.FindAll(song => ConfigSongData.IsOutsidePacks(song) && ConfigSongData.IsIn(song, category)),
        SongListTabType.CHART => songs.GetListChart(),
        _ => [],
    };

    public static List<ConfigSongDataItem> GetListFavorite(this ConfigSongData songs)
    {
        if (PlayerDataService.Instance.GetPlayerData().GetListIdSongFavourite() is not { Count: > 0 } favourites) return [];
        var keys = favourites.ToHashSet();
        return songs.records.FindAll(song => keys.Contains(song.GetCorrectSongId()));
    }

    public static List<ConfigSongDataItem> GetAllSongCollected(this ConfigSongData songs)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        return songs.records.FindAll(song => IsOwned(song, profile));
    }

    /// <summary>The owned songs that were never played. Those of a bought pack stay in, played or not.</summary>
    public static List<ConfigSongDataItem> GetAllSongNewCollected(this ConfigSongData songs)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        return songs.records.FindAll(song => IsOwned(song, profile) && (song.Types_S == SongTypes.PACK || !profile.SongPlayed(song.GetCorrectSongId())));
    }

    public static List<ConfigSongDataItem> GetFavoriteSongs(this ConfigSpecialSong songs)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        return [.. songs.records.Intersect(songs.GetSongSpecialDataItems()).Select(static song => song.GetSongItem()).Where(song => profile.IsFavorite(song.GetCorrectSongId()))];
    }

    private static bool IsOwned(ConfigSongDataItem song, PlayerDataModel profile) => song.Types_S switch
    {
        SongTypes.LEVEL => profile.Level >= song.levelUnlock,
        SongTypes.RUBY or SongTypes.COIN or SongTypes.VIP => true,
        SongTypes.LEVEL_REWARD or SongTypes.PACK_DIAMOND or SongTypes.PACK_COIN or SongTypes.EVENT => profile.song_buy.ContainsKey(song.IdToString),
        SongTypes.PACK => ConfigManager.Instance.configSongPack?.GetPackContanSongId(song.GetCorrectSongId()) is { } pack
            && profile.songpack_buy.ContainsKey(pack.id.ToString()),
        _ => false,
    };
}
