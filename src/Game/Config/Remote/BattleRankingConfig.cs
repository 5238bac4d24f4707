namespace Game.Config;

/// <summary>Who takes part in the battle ranking.</summary>
public class BattleRankingConfig
{
    public BoolConfigByVersion enable = new();
    public int crown;
    public int localCrown;
}
