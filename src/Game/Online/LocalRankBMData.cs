namespace Game.Online;

/// <summary>The player's standing in the ranked battles, as the profile keeps it.</summary>
public partial class LocalRankBMData
{
    public int curRank;
    public int curSeason;
    public int curPoints;
    public int total_battle;
    public int total_win;

    /// <summary>The battle avatar; empty for the social network's picture.</summary>
    public string curAvatarType = "";

    public string curAvatarFrameType = "";
    public List<string>? allAvatar = [];
    public List<RankingMatchHistory> history = [];
    public BattleRankingTrace battleRankingTrace = new();
}
