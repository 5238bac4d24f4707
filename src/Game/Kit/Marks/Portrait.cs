using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A player's picture in its round frame.</summary>
public sealed class Portrait : Part
{
    private Image picture = null!, frame = null!;

    protected internal override Vector2 NaturalSize => new(140);

    protected internal override void Lay()
    {
        var round = Box.AddBox("Round");
        round.SetAnchors(new Vector2(0.05f), new Vector2(0.95f));
        round.SetOffsets(Vector2.Zero, Vector2.Zero);
        round.With<Mask>(static mask => mask.Radius = 1000);
        picture = round.AddBox("Picture").Fill().AddArt("avatar/avatar_default");
        frame = Box.AddBox("Frame").Fill().AddArt("ui/avatar-frame");
    }

    /// <param name="art">Such as "avatar/avatar_3", or an address; the plain portrait without one.</param>
    public Portrait Show(string? art, bool isGold = false)
    {
        picture.ShowPicture(art, "avatar/avatar_default");
        frame.Sprite = Art.Sprite(isGold ? "ui/avatar-frame-gold" : "ui/avatar-frame");
        return this;
    }

    public Portrait Wide(float size)
    {
        Box.Size = new Vector2(size);
        return this;
    }
}
