using Game.App;
using Game.Config;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>What a badge is won for, and how far the player has come.</summary>
public sealed class BadgeInfoPopup : SVView
{
    public const string Name = "BadgeInfoPopup";

    private Dialog dialog = null!;
    private Image icon = null!;
    private Progress progress = null!;

    public override void OnSet(object? data)
    {
        if (data is ConfigBadgeItem badge) SetData(badge);
    }

    public void SetData(ConfigBadgeItem row)
    {
        BadgeItemGUI.ShowIcon(icon, row);
        dialog.Say(row.Task, row.Title);
        var reached = BadgeTrackerManager.Instance.GetProgressBadgeByType(row.GetTypeBadge());
        progress.Show(Math.Min(reached, row.amountToUnlock), row.amountToUnlock);
    }

    [Template(InfoPrefabs.path + Name)]
    private static void Build(Node node) => node.Add<BadgeInfoPopup>(popup =>
    {
        popup.dialog = Dialog.Build(node, close: popup.OnClose);
        var room = popup.dialog.Content.AddBox("Badge");
        room.Height = 360;
        popup.icon = room.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, 0, 340, 340).AddArt("icons/crown");
        popup.progress = popup.dialog.Content.AddPart<Progress>();
    });
}
