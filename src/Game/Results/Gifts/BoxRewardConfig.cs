namespace Game.Results;

/// <summary>A gift that is the same for everybody, and that a video doubles.</summary>
public sealed class BoxRewardConfig
{
    public int lifeReward;
    public int diamondReward;
    /// <summary>0 for none.</summary>
    public int idSongReward;
}
