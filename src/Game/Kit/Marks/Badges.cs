using Stage.Ui;

namespace Game.Kit;

public static class Badges
{
    /// <summary>Marks the upper right corner of a box: with a count, with a dot for null, not at all for 0.</summary>
    public static void ShowBadge(this Box owner, int? number) =>
        (owner.Node.Find("Badge")?.Get<Badge>() ?? owner.AddPart<Badge>().At(Anchor.TopRight, -6, -6)).Show(number);
}
