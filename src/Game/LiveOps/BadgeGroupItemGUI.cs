using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>One family of badges, from the first step to the last.</summary>
public sealed class BadgeGroupItemGUI : Part
{
    private const int Steps = 5;

    private readonly List<BadgeItemGUI> listBadgeItemGUIs = [];
    private Label family = null!, won = null!;

    protected internal override Vector2 NaturalSize => new(1000, 368);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        family = Box.AddBox("Family").FillTop(60, 20, Space.InCard, 200).AddLine("", TypeScale.Text.Bold());
        won = Box.AddBox("Won").FillTop(60, 20, 600, Space.InCard).AddLine("", TypeScale.Small.OnTheRight().Number(), Palette.QuietText);
        for (var i = 0; i < Steps; i++) listBadgeItemGUIs.Add(Box.AddPart<BadgeItemGUI>().At(Anchor.Middle, (i - (Steps - 1) / 2f) * 190, -36));
    }

    public void SetData(List<ConfigBadgeItem> rows, Action<ConfigBadgeItem> onClick)
    {
        family.Say(rows[0].Family);
        var count = rows.Count(static badge => BadgeTrackerManager.Instance.CheckBadgeIsUnlock(badge.id));
        won.Text = $"{count} / {rows.Count}";
        for (var i = 0; i < Math.Min(rows.Count, Steps); i++) listBadgeItemGUIs[i].SetData(rows[i], onClick);
    }
}
