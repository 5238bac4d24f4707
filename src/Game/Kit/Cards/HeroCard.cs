using System.Numerics;
using Stage.Ui;

namespace Game.Kit;

/// <summary>The one thing to do next, at the top of a page: a cover, what it is, and a round button to begin.</summary>
public sealed class HeroCard : TapPart
{
    private Image cover = null!, sign = null!;
    private Label title = null!, next = null!;

    protected internal override Vector2 NaturalSize => new(1000, 300);

    protected internal override void Lay()
    {
        Box.AddArt("ui/card-selected");
        cover = Box.AddBox("Cover").PlaceMiddle(Anchor.Left, Space.InCard + 122, 0, 244, 244).AddCover(null);
        var text = Box.AddBox("Text").Fill(304, 0, 196, 0);
        title = text.AddBox("Title").PlaceMiddle(Anchor.Middle, 0, 40, 500, 120).AddWords("", TypeScale.Title);
        next = text.AddBox("Next").PlaceMiddle(Anchor.Middle, 0, -56, 500, 60).AddLine("", TypeScale.Text, Palette.Ice);
        var disc = Box.AddBox("Go").PlaceMiddle(Anchor.Right, -100, 0, Space.Touch, Space.Touch);
        disc.AddArt("ui/disc-gold");
        sign = disc.AddBox("Icon").PlaceMiddle(Anchor.Middle, 2, 4, 62, 62).AddArt("icons/play", Palette.TextOnGold);
        TakeTaps();
    }

    public HeroCard Show(string? art, Words name, Words whatNext, string icon = "play")
    {
        cover.ShowCover(art);
        title.Say(name);
        title.Overflow = TextOverflow.Shorten;
        next.Say(whatNext);
        sign.ShowIcon(icon, Palette.TextOnGold);
        return this;
    }
}
