using System.Text;
using Game.Config;
using Game.Profile;
using Stage.Storage;

namespace Game.Results;

/// <summary>Takes over the songs that early versions gave away, which stood in a file of their own. Afterwards the profile holds them and the file is gone.</summary>
public static class JsonSaveSystemForAdRewardSong
{
    private const string FileName = "data_reward.zel";

    private static PlayerDataService Player => PlayerDataService.Instance;

    /// <summary>Without the key that wrote it, or the songs that it names, the file waits for another start.</summary>
    public static void Start()
    {
        if (!FileUtilities.IsFileExist(FileName) || ConfigManager.Instance.configSongData is not { count: > 0 } songs) return;
        if (Settings.Secret("RewardSongKey") is not { Length: > 0 } key || Read(key) is not { } record) return;
        Unlock(record, songs);
        Player.GetPlayerData().SyncLocalData.RewardSongData = record;
        Player.ForceSave(true);
        FileUtilities.DeleteFile(FileName);
    }

    private static RewardSongData? Read(string key)
    {
        var text = Encoding.UTF8.GetString(FileUtilities.LoadFile(FileName) ?? []);
        return Encryption.TryDecrypt(text.Trim(), key, out var json, Encoding.Unicode) ? JsonMapper.ReadOr<RewardSongData?>(json, static () => null) : null;
    }

    /// <summary>A song may stand in both forms of the list, and may have left the catalogue for a while.</summary>
    private static void Unlock(RewardSongData record, ConfigSongData songs)
    {
        var given = record.SongRewardedNew ?? [];
        given.AddRange((record.SongRewarded ?? []).Where(id => !given.Exists(song => song.id == id)).Select(static id => new SongID { id = id }));
        foreach (var song in given)
        {
            var known = songs.GetSongDataItemById(song.id, song.troveId) ?? new ConfigSongDataItem { id = song.id, troveID = song.troveId };
            Player.GetPlayerData().SetUnlockMethod(known, UNLOCK_METHOD.INTERSTITIAL_ADS_REWARD_SONG3);
        }
        (record.SongRewarded, record.SongRewardedNew) = ([], []);
    }
}
