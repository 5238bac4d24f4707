using System.Numerics;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A button whose icon stands over its name, for rows of three or more.</summary>
public sealed class TileButton : TapPart
{
    public const float Height = 140;

    private Image icon = null!;
    private Label name = null!;

    protected internal override Vector2 NaturalSize => new(232, KidMode.HeightOf(Height));

    protected internal override void Lay()
    {
        Box.AddArt("ui/button-quiet");
        icon = Box.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, 24, 56, 56).AddArt("icons/play");
        name = Box.AddBox("Name").FillBottom(44, 20, 12, 12).AddLine("", TypeScale.Small.Centred().Bold());
        TakeTaps();
    }

    /// <param name="sign">An icon such as "retry", or a picture such as "items/diamond".</param>
    public TileButton Show(Words words, string sign)
    {
        icon.ShowIcon(sign);
        name.Say(words);
        return this;
    }
}
