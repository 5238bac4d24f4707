namespace Game.Config;

/// <summary>Where the tables of one option of the song-data test are.</summary>
public class AbConfigUrlModel
{
    public string songDataUrl = "";
    public string levelDataUrl = "";
    public string questDataUrl = "";
    public string gachaDataUrl = "";
    public string levelRewardDataUrl = "";
    public string dailyBonusDataUrl = "";
}
