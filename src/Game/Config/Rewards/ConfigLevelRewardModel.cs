namespace Game.Config;

/// <summary>What reaching a player level gives.</summary>
[TableRow]
public class ConfigLevelRewardModel
{
    public int level;
    public int diamond;
    public int coin;
    public int song;
    public int continue_item;
}
