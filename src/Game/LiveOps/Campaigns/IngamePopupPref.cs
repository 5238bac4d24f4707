namespace Game.LiveOps;

/// <summary>How often a campaign was shown on the last day on which it was.</summary>
public class IngamePopupPref
{
    public string popupId = "";
    public DateTime lastShowTime;
    public int todayShowCount;
}
