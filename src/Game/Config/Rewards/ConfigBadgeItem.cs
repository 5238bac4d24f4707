using System.Text.Json.Serialization;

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

    /// <summary>The description with the amount in its place.</summary>
    [JsonIgnore] public string Task => description.Replace("{0}", amountToUnlock.ToString("N0"));

    public BADGE_TYPE GetTypeBadge()
    {
        if (typeBadge == BADGE_TYPE.NONE) typeBadge = AbTestModel.ToEnum(type.ToUpperInvariant(), BADGE_TYPE.NONE);
        return typeBadge;
    }
}
