using Stage.Device;
using Stage.Storage;

namespace Game.Social;

// The friends as they were last time: they are there at once, and without a network.
public partial class LevelRankingService
{
    private const string LocalRankCache = "LocalRankCache", DATE_USE_LOCAL = "use_local_friend_cache";

    /// <summary>An older copy gives way to a network, which has a new one.</summary>
    private const int MostDays = 2;

    private static int Today => (int)(DateTime.Now.Date - DateTime.UnixEpoch).TotalDays;

    /// <summary>Reads the copy of the last run, if it is the player's own.</summary>
    public void Initial()
    {
        LoadPlayerMe();
        (infoAllSong, isSyncFinish, IsFailSyncData) = (new AllSongRanking(), false, false);
        if (Reachability.IsOnline && Today - Preferences.GetInt(DATE_USE_LOCAL) > MostDays) return;
        if (GenericSaveLoad.LoadObjectFromFile<AllSongRanking>(LocalRankCache) is not { dicFriend.Count: > 0 } known || known.owner != playerMe!.id) return;
        Async.Api.Run(IEUpdateNewRankingData(known.dicFriend.Where(static friend => friend.Value != null).ToDictionary(), null));
    }

    private void SaveToLocal()
    {
        Preferences.SetInt(DATE_USE_LOCAL, Today);
        // The songs' rankings are put together from it again.
        GenericSaveLoad.SaveObjectToFile(new AllSongRanking { owner = playerMe?.id ?? "", lastUpdate = infoAllSong.lastUpdate, dicFriend = infoAllSong.dicFriend }, LocalRankCache);
    }
}
