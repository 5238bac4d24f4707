namespace Game.Config;

/// <summary>The features that the next-evolution tests switch.</summary>
public class AbTestNextEvolution
{
    public bool isUsingMultiplier;
    public bool isUsingMission;
    public bool isUsingLeaderboard;
    public bool isUsingResultScreen;
    public bool isUsingReviveScreen;
    public bool isUsingBooster;
    public bool isUsingTournament;
    public bool isUsingEmoticon;
    public bool isUsingSpectator;
    public bool isUsingCustomMatch;
    public bool isUsingSongShard;
    public int[] shardClaimPerRank = [4, 3, 2, 1];
    public int shardClaim;
    public int unlockShard;
    public int dailyShard;
    public int maxSongResult;

    public static readonly AbTestNextEvolution Default = new();

    public AbTestNextEvolution Clone() => (AbTestNextEvolution)MemberwiseClone();
}
