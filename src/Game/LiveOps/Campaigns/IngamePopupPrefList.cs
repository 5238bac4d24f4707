namespace Game.LiveOps;

/// <summary>The counts of all campaigns, the last one shown at the end.</summary>
public class IngamePopupPrefList
{
    public List<IngamePopupPref> ingamePopupPrefList = [];
}
