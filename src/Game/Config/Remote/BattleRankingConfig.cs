namespace Game.Config;

/// <summary>Who takes part in the battle ranking: everybody, unless the remote configuration says otherwise.</summary>
public class BattleRankingConfig
{
    public BoolConfigByVersion enable = new() { configs = [new() { value = true }] };

    /// <summary>So many the player must have.</summary>
    public int crown;

    /// <summary>So many the player had when last asked.</summary>
    public int localCrown;
}
