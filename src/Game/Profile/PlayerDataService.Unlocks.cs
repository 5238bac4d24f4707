using Game.Config;

namespace Game.Profile;

// Songs and packs that the player has unlocked, whatever the way.
public partial class PlayerDataService
{
    private static long ServerTime => GlobalService.Instance.GetCurrentTimeServer().Ticks;

    public bool IsSongPurchased(ConfigSongDataItem songItem) => IsSongPurchased(songItem.IdToString);

    public bool IsSongPurchased(string id) => GetPlayerData().song_buy.ContainsKey(id);

    public bool CanBuySong(ConfigSongDataItem songItem) => GetRuby() >= songItem.priceRuby && !IsSongPurchased(songItem);

    /// <summary>Unlocks the song for its price in diamonds.</summary>
    public bool BuySong(ConfigSongDataItem songItem)
    {
        if (!CanBuySong(songItem) || !TrySpendRuby(songItem.priceRuby)) return false;

        Own(songItem.IdToString, ServerTime);
        GetPlayerData().NeedSave();
        Save();
        LogActionService.Instance.logRubySpent(songItem.priceRuby, RubySpendType.To_Purchase_Song);
        return true;
    }

    /// <summary>Notes a song as unlocked; it costs nothing here.</summary>
    public bool BuySong(string songId) => !string.IsNullOrEmpty(songId) && !IsSongPurchased(songId) && Own(songId, ServerTime);

    public bool UnlockWithShard(ConfigSongDataItem songItem)
    {
        UnlockSong(songItem);
        return true;
    }

    public void UnlockSong(ConfigSongDataItem songItem)
    {
        Own(songItem.IdToString, ServerTime);
        GetPlayerData().NeedSave();
        ForceSave(true);
    }

    /// <summary>Unlocks the pack and its songs for its price in diamonds.</summary>
    public bool BuySongPack(ConfigSongPackItem songPackItem)
    {
        if (IsBoughtPack(songPackItem.id.ToString()) || !TrySpendRuby(songPackItem.priceDiamond)) return false;
        UnlockPack(songPackItem);
        return true;
    }

    /// <summary>Unlocks a popular pack, which costs no diamonds.</summary>
    public bool BuySongPackByET(ConfigSongPackItem songPackItem)
    {
        if (IsBoughtPack(songPackItem.id.ToString())) return false;
        UnlockPack(songPackItem);
        return true;
    }

    /// <summary>Gives the songs that the player does not have yet.</summary>
    public void UnLockSongs(IEnumerable<string> songs)
    {
        foreach (var song in songs)
            if (!IsSongPurchased(song)) Own(song, ServerTime);
    }

    /// <summary>Gives a pack with its songs.</summary>
    public void UnLockSongPack(int packId, IEnumerable<string> songs)
    {
        GetPlayerData().songpack_buy[packId.ToString()] = Now.Ticks;
        UnLockSongs(songs);
    }

    public bool CheckSongPackBought(ConfigSongPackItem songpack) => songpack.SongIDs.TrueForAll(IsSongPurchased);

    public bool IsBoughtPack(string packId) => GetPlayerData().songpack_buy?.ContainsKey(packId) ?? false;

    /// <summary>Some unlocked song costs diamonds.</summary>
    public bool IsSongBought() => GetPlayerData().song_buy.Keys.Any(static key =>
        int.TryParse(key, out var id) && ConfigManager.Instance.configSongData?.GetSongDataItemById(id) is { priceRuby: > 0 });

    /// <summary>Notes a song as the player's, with the moment. Always true.</summary>
    private bool Own(string song, long when)
    {
        var isNew = !IsSongPurchased(song);
        GetPlayerData().song_buy[song] = when;
        if (isNew) ProfileChanges.TellUnlocked(song);
        return true;
    }

    private void UnlockPack(ConfigSongPackItem pack)
    {
        var profile = GetPlayerData();
        profile.songpack_buy[pack.id.ToString()] = ServerTime;
        foreach (var song in pack.SongIDs) Own(song, Now.Ticks);
        profile.NeedSave();
        Save();
    }
}
