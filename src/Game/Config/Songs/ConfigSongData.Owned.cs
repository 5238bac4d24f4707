using Game.Profile;

namespace Game.Config;

// Which songs the player owns.
public partial class ConfigSongData
{
    public List<ConfigSongDataItem> GetAllSongCollected()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        return records.FindAll(song => IsOwned(song, profile));
    }

    /// <summary>The owned songs that were never played. Those of a bought pack stay in, played or not.</summary>
    public List<ConfigSongDataItem> GetAllSongNewCollected()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        return records.FindAll(song => IsOwned(song, profile) && (song.Types_S == SongTypes.PACK || !profile.SongPlayed(song.GetCorrectSongId())));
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
