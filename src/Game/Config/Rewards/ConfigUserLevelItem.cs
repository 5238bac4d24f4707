namespace Game.Config;

/// <summary>One player level: its experience, and what reaching it gives.</summary>
[TableRow]
public class ConfigUserLevelItem
{
    public int level;
    public int expTotal;
    public int expNextToLevelUp;
    public int rewardCoin;
    public int rewardRuby;
    public string rewardSong = "";
    [NotColumn] public int maxTurn = 15;
}
