namespace Game.Config;

/// <summary>One step of a badge, and the count that unlocks it.</summary>
[TableRow]
public class ConfigBadgeItem
{
    public string id = "";
    public string type = "";
    public int level;
    public string name = "";
    public string description = "";
    public int amountToUnlock;

    private BADGE_TYPE typeBadge;

    public BADGE_TYPE GetTypeBadge()
    {
        if (typeBadge == BADGE_TYPE.NONE) typeBadge = AbTestModel.ToEnum(type.ToUpperInvariant(), BADGE_TYPE.NONE);
        return typeBadge;
    }
}
