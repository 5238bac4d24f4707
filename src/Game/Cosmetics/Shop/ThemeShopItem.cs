using System.Numerics;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>A place in the strip above the start tile.</summary>
public sealed class ThemeShopItem : Part
{
    internal const float Size = 128;

    private Image borderLine = null!, bgImageIcon = null!;
    private Node checkIcon = null!, downloadProgress = null!;
    private Action? clicked;

    public ThemeShopItemData? data { get; private set; }

    protected internal override Vector2 NaturalSize => new(Size);

    protected internal override void Lay()
    {
        borderLine = Box.AddPlain(Palette.Aqua, Palette.Radius);
        bgImageIcon = Box.AddBox("Icon").Fill(6).AddCover(null);
        var tick = Box.AddBox("Check").PlaceMiddle(Anchor.BottomRight, -14, 14, 44, 44);
        tick.AddPlain(Palette.Mint, 22);
        tick.AddBox("Tick").Fill(8).AddArt("icons/check", Palette.NightBlue);
        checkIcon = tick.Node;
        downloadProgress = Box.AddPart<Spinner>().Node;
        Box.Tappable(() => clicked?.Invoke());
    }

    public ThemeShopItem Show(ThemeShopItemData item, Action<ThemeShopItemData> choose)
    {
        (data, clicked) = (item, () => choose(item));
        bgImageIcon.ShowPicture(item.Icon, "cosmetics/theme-default");
        return this;
    }

    public void UpdateState(bool isSelected)
    {
        borderLine.Colour = isSelected ? Palette.Aqua : Palette.Night.WithAlpha(0.5f);
        checkIcon.IsOn = isSelected;
        downloadProgress.IsOn = data is { isLoading: true };
    }
}
