using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.LiveOps;

/// <summary>A badge in its family's row: won, or a shadow of itself. The one that the player works on shows how far it has come.</summary>
public sealed class BadgeItemGUI : Part
{
    public const float Size = 176;

    private Image icon = null!, padlock = null!;
    private Progress progress = null!;
    private Label amount = null!;
    private ConfigBadgeItem? row;
    private Action<ConfigBadgeItem>? onClick;

    protected internal override Vector2 NaturalSize => new(Size, Size + 60);

    private static BadgeTrackerManager Tracker => BadgeTrackerManager.Instance;

    protected internal override void Lay()
    {
        icon = Box.AddBox("Icon").FillTop(Size).AddArt("icons/crown");
        icon.PreserveAspect = true;
        icon.IsTarget = true;
        padlock = icon.Box.AddBox("Lock").PlaceMiddle(Anchor.Middle, 0, 0, 52, 52).AddArt("icons/lock");
        amount = Box.AddBox("Amount").FillBottom(40, 14).AddLine("", TypeScale.Small.Centred().Number(), Palette.QuietText);
        progress = Box.AddPart<Progress>();
        progress.Box.FillBottom(Progress.Low, 0, 12, 12);
        icon.Box.Tappable(OnClickIcon);
    }

    public BadgeItemGUI SetData(ConfigBadgeItem badge, Action<ConfigBadgeItem> clicked)
    {
        (row, onClick) = (badge, clicked);
        RefreshUI();
        return this;
    }

    public bool IsUnlock() => row != null && Tracker.CheckBadgeIsUnlock(row.id);

    public void OnClickIcon()
    {
        if (row != null) onClick?.Invoke(row);
    }

    public void RefreshUI()
    {
        if (row == null) return;
        ShowIcon(icon, row);
        padlock.Node.IsOn = !IsUnlock();
        var isCurrent = !IsUnlock() && Tracker.IsCurrentBadgeProgress(row);
        progress.Node.IsOn = amount.Node.IsOn = isCurrent;
        if (!isCurrent) return;
        var reached = Tracker.GetProgressBadgeByType(row.GetTypeBadge());
        amount.Text = $"{FormatNumber(reached)}/{FormatNumber(row.amountToUnlock)}";
        progress.ShowPart((float)reached / row.amountToUnlock, isSmall: true);
    }

    /// <summary>"1.5K" for 1500.</summary>
    public static string FormatNumber(int number) => number < 1000 ? number.ToString() : (number / 1000f).ToString("0.#") + "K";

    /// <summary>A badge that is not won yet keeps its shape and gives up its colours.</summary>
    internal static void ShowIcon(Image image, ConfigBadgeItem badge)
    {
        image.ShowIcon(BadgeTrackerManager.PathOfIcon(badge), Tracker.CheckBadgeIsUnlock(badge.id) ? Tint.White : Tint.FromRgb(0x3A4178, 0.8f));
    }
}
