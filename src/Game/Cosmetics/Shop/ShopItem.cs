using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>One look in the cosmetic shop. A tap puts it on.</summary>
public sealed class ShopItem : Part
{
    public const string DEFAULT = "default";

    private const float TextHeight = 64;

    private Image face = null!, icon = null!, tagFace = null!;
    private Label name = null!, tagContent = null!;
    private Node checkmarkIcon = null!;
    private Action? clicked;

    public ConfigCosmeticsShopModel? model { get; private set; }

    protected internal override Vector2 NaturalSize => new(317, 360);

    protected internal override void Lay()
    {
        face = Box.AddArt("ui/card");
        icon = Box.AddBox("Icon").Fill(14, TextHeight, 14, 14).AddCover(null);
        name = Box.AddBox("Name").FillBottom(TextHeight, 0, 16, 16).AddLine("", TypeScale.Small.Centred().Bold());
        checkmarkIcon = Box.AddBox("Check").PlaceMiddle(Anchor.TopRight, -50, -50, 64, 64).AddPlain(Palette.Mint, 32).Node;
        checkmarkIcon.AddBox("Tick").Fill(12).AddArt("icons/check", Palette.NightBlue);
        tagFace = Box.AddBox("Tag").AddArt("ui/tag-new");
        tagContent = tagFace.Box.AddBox("Text").Fill().AddWords("", TypeScale.Tab, Palette.NightBlue);
        Box.Tappable(() => clicked?.Invoke());
    }

    public ShopItem Show(ConfigCosmeticsShopModel item, bool isEquipped, Action equip)
    {
        (model, clicked) = (item, equip);
        icon.ShowPicture(item.urlIcon, "cosmetics/theme-default");
        name.Say(Localization.Has("Look." + item.id) ? "Look." + item.id : Words.Plain(item.name));
        tagFace.Node.IsOn = item.tag.Length > 0;
        tagContent.Say(Localization.Has(item.tag) ? item.tag : Words.Plain(item.tag));
        tagFace.Box.Place(Anchor.TopLeft, 24, -24, Math.Max(96, tagContent.PreferredSize.X + 36), 44);
        SetIconSelectedUI(isEquipped);
        return this;
    }

    public void SetIconSelectedUI(bool selected)
    {
        face.Sprite = Art.Sprite(selected ? "ui/card-selected" : "ui/card");
        checkmarkIcon.IsOn = selected;
    }
}
