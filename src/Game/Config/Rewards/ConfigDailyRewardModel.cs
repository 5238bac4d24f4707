namespace Game.Config;

/// <summary>What one day of the login streak gives.</summary>
[TableRow]
public class ConfigDailyRewardModel
{
    public int day;
    public int coin;
    public int diamond;
    public int song;
    public int hightlight;
    public int continue_item;

    public bool isHighLight => hightlight > 0;
    public bool isSong => song > 0;
    public bool isDiamond => diamond > 0;
    public bool isCoin => coin is >= 1 and <= 99;
    public bool isBigCoin => coin > 99;
}
