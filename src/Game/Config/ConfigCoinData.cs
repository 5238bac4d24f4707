namespace Game.Config;

/// <summary>The tables of one option of the coin test.</summary>
public class ConfigCoinData
{
    public string linkSongData = "";
    public string linkLevelConfig = "";
    public string linkQuestConfig = "";
    public string eventName = "";
    public int videoAdsRewardLife = 2;
}
