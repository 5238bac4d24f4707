namespace Game.Config;

/// <summary>The question whether the player may be followed across apps.</summary>
public class IDFAConfig
{
    public BoolConfigByVersion enable = new();
    public int idfaPopupShowTimes;
    public int rewardSongToShowPopup = -1;
    public string notAllowTrackingSongUrl = "";
}
