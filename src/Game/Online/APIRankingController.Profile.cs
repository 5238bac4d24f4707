using Game.Profile;

namespace Game.Online;

// What the player's own record says, without asking anybody.
public partial class APIRankingController
{
    public static LocalRankBMData RankingData => PlayerDataService.Instance.GetPlayerData().BattleModeRanking;

    public static int Rank => RankingData.curRank;

    public static string Avatar => RankingData.curAvatarType;

    public static string Frame => FrameParts is { Length: 1 or 2 } parts ? parts[0] : "";

    /// <summary>The medal at the frame.</summary>
    public static string SubFrame => FrameParts is [_, var medal] ? medal : "";

    private static string[] FrameParts => RankingData.curAvatarFrameType.Split(',');

    /// <summary>How the player's last complete season ended; the present place for those who have none yet.</summary>
    public static int GetLastRank()
    {
        var record = RankingData;
        if (record.history.Count < 2) return record.curRank;
        var newest = record.history[^1];
        return newest.season == record.curSeason ? record.history[^2].rank : newest.season < record.curSeason ? newest.rank : record.curRank;
    }
}
