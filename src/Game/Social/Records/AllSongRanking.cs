using System.Text.Json.Serialization;
using Game.Profile;

namespace Game.Social;

/// <summary>What friends reached, by song and in all.</summary>
public class AllSongRanking
{
    /// <summary>When it was put together, in ticks.</summary>
    public long lastUpdate;

    /// <summary>Whose friends they are.</summary>
    public string owner = "";

    [JsonInclude]
    public Dictionary<string, InfoInASong> DicSong { get; set; } = [];

    /// <summary>The friends as the server told of them, without the player.</summary>
    public Dictionary<string, OnePlayerRankingData> dicFriend = [];

    /// <summary>The friends in a song, sorted. The list belongs to the ranking; copy it before changing it.</summary>
    public List<InfoPlayerInSong> GetListPlayerBySongId(string songId)
    {
        if (!DicSong.TryGetValue(songId, out var song)) return [];
        song.listPlayer.Sort(CompareInfoPlayerInSong.Instance);
        return song.listPlayer;
    }

    /// <summary>Only those who reached it with the player's own multiplier.</summary>
    public List<InfoPlayerInSong> GetListPlayerBySongIdWithCurMult(string songId) =>
        GetListPlayerBySongId(songId).FindAll(static row => row.multiplier == MultiplierSystem.CurrentMultiplier);

    public List<OnePlayerRankingData> GetAllFriendByList() => [.. dicFriend.Values];

    /// <summary>The friends and the player, the best first.</summary>
    public List<OnePlayerRankingData> GetDescFriendList()
    {
        var all = GetAllFriendByList();
        if (LevelRankingService.Instance is { playerMe: { } me } service && service.IsInit()) all.Add(me);
        all.Sort(OnePlayerRankingComparerRank.Instance);
        return all;
    }

    /// <summary>The player's place among them, from 1; -1 outside.</summary>
    public int GetMeRankInFriendLeaderBoard()
    {
        var index = GetDescFriendList().FindIndex(static row => row.id == LevelRankingService.Instance.playerMe?.id);
        return index < 0 ? -1 : index + 1;
    }

    public bool AddorUpdateMeScore(string songId, InfoPlayerInSong infoMe)
    {
        if (DicSong.TryGetValue(songId, out var song)) return song.AddorUpdateMeScore(infoMe);
        DicSong[songId] = new InfoInASong(songId, [infoMe]);
        return true;
    }
}
