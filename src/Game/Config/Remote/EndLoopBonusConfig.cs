namespace Game.Config;

/// <summary>The bonus tiles at the end of a round of the song.</summary>
public class EndLoopBonusConfig
{
    public bool enable;
    public string bonus_type = "diamond";
    public int number;
}
