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

    /// <summary>What the badges of one type are called together.</summary>
    [JsonIgnore] public Words Family => Localization.Has("Badge." + type) ? "Badge." + type : Words.Plain(name.Split(':')[0]);

    /// <summary>The family, and how far one has come in it.</summary>
    [JsonIgnore] public Words Title => Localization.Has("Badge." + id) ? Words.Of("Badge.Title", Family, (Words)("Badge." + id)) : Words.Plain(name);

    /// <summary>What it is won for, with the amount in its place.</summary>
    [JsonIgnore] public Words Task =>
        Localization.Has($"Badge.{id}.Task") ? $"Badge.{id}.Task"
        : Localization.Has($"Badge.{type}.Task") ? Words.Of($"Badge.{type}.Task", amountToUnlock.ToString("N0"))
        : Words.Plain(description.Replace("{0}", amountToUnlock.ToString("N0")));

    public BADGE_TYPE GetTypeBadge()
    {
        if (typeBadge == BADGE_TYPE.NONE) typeBadge = AbTestModel.ToEnum(type.ToUpperInvariant(), BADGE_TYPE.NONE);
        return typeBadge;
    }
}
