using System.Numerics;
using Game.Kit;
using Stage.Ui;

namespace Game.Onboarding;

/// <summary>The card of another game, which leads to its page.</summary>
internal sealed class ItemCrossPromotion : Part
{
    private const float BannerHeight = 360, TitleHeight = 100;

    private Image img = null!;
    private Label title = null!;
    private Promotion? shown;

    protected internal override Vector2 NaturalSize => new(1000, BannerHeight + TitleHeight);

    public void Init(Promotion promotion)
    {
        shown = promotion;
        img.ShowPicture(promotion.Banner, "ui/card");
        title.Say(Words.Plain(Localization.Get(promotion.Title)));
        promotion.Seen();
    }

    protected internal override void Lay()
    {
        Box.AddArt("ui/card");
        img = Box.AddBox("Banner").FillTop(BannerHeight).AddCover(null);
        title = Box.AddBox("Title").Fill(Space.InCard, 0, Space.InCard, BannerHeight).AddLine("", TypeScale.Text.Bold());
        Box.Tappable(() => shown?.Open());
    }
}
