using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A player's picture in its round frame.</summary>
public sealed class Portrait : Part
{
    private Image picture = null!, frame = null!;
    private Image? won, medal;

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

    /// <summary>A frame that was won lies over the plain one, with its medal at the foot.</summary>
    /// <param name="frameArt">A picture or an address; empty for none, as the medal's.</param>
    public Portrait Wear(string frameArt, string medalArt)
    {
        if (frameArt.Length > 0) won ??= Box.AddBox("Won").Fill(-0.08f * Box.Width).AddArt("ui/avatar-frame");
        if (medalArt.Length > 0) medal ??= Box.AddBox("Medal").PlaceMiddle(Anchor.Bottom, 0, 0.04f * Box.Width, 0.34f * Box.Width, 0.34f * Box.Width).AddArt("ranks/1");
        Put(won, frameArt, "ui/avatar-frame");
        Put(medal, medalArt, "ranks/1");
        return this;

        static void Put(Image? image, string art, string instead)
        {
            if (image == null) return;
            image.Node.IsOn = art.Length > 0;
            if (art.Length > 0) image.ShowPicture(art, instead);
        }
    }

    public Portrait Wide(float size)
    {
        Box.Size = new Vector2(size);
        return this;
    }
}
