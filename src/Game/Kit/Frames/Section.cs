using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>The heading of a group of cards or rows, which may lead to all of them.</summary>
public sealed class Section : Part
{
    public const float Height = 88, SeeAllWidth = 260;

    private Label title = null!;

    protected internal override Vector2 NaturalSize => new(1000, Height);

    protected internal override void Lay() => title = Box.AddBox("Title").Fill(0, 0, SeeAllWidth + 20, 0).AddLine("", TypeScale.Title);

    public Section Show(Words words, Action? seeAll = null)
    {
        title.Say(words);
        if (seeAll == null) return this;
        var all = Box.AddBox("SeeAll").FillRight(SeeAllWidth);
        all.With<Image>(static area => area.Colour = Tint.Clear);
        all.AddBox("Text").Fill(0, 0, 52, 0).AddLine("Kit.SeeAll", TypeScale.Small.OnTheRight().Bold(), Palette.Aqua);
        all.AddBox("Next").PlaceMiddle(Anchor.Right, -20, 0, 40, 40).AddArt("icons/next", Palette.Aqua);
        all.Node.Add<Button>(static button => button.Reach = Space.ReachOf(Height)).OnClick(seeAll);
        return this;
    }
}
