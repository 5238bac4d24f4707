using System.Numerics;
using Stage.Drawing;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>A song's place on the map: played, the next to play, or still locked.</summary>
public sealed class MapPlace : TapPart
{
    private const float Size = 176;

    private Image ground = null!, cover = null!, frame = null!, ring = null!, padlock = null!;
    private SongStars stars = null!;
    private Label needed = null!;

    protected internal override Vector2 NaturalSize => new(Size);

    protected internal override void Lay()
    {
        ring = Box.AddBox("Ring").Fill(-14).AddArt("ui/ring", Palette.Aqua);
        var round = Box.AddBox("Round").Fill(6);
        ground = round.AddBox("Ground").Fill().AddArt("ui/avatar-mask", Palette.Night);
        cover = round.AddBox("Cover").Fill().AddArt("own-music/cover");
        cover.Radius = Size;
        frame = Box.AddBox("Frame").Fill().AddArt("ui/avatar-frame");

        var below = Box.AddBox("Below").PlaceMiddle(Anchor.Bottom, 0, -28, 150, 48);
        below.AddArt("ui/chip");
        stars = below.AddPart<SongStars>().High(40).At(Anchor.Middle, 0, 0);
        padlock = Box.AddBox("Lock").PlaceMiddle(Anchor.Middle, 0, 0, 56, 56).AddArt("icons/lock");
        needed = below.AddBox("Needed").Fill(48, 0, 12, 0).AddLabel("", TypeScale.Small.Bold().Number(), Palette.Gold);
        needed.Box.AddBox("Star").PlaceMiddle(Anchor.Left, -24, 2, 36, 36).AddArt("stars/star");
        TakeTaps();
    }

    public MapPlace Show(string? art, int reached, int crowns = 0, bool isNext = false)
    {
        Look(art, isLocked: false);
        stars.Show(reached, crowns);
        frame.Sprite = Art.Sprite(reached >= 3 || crowns > 0 ? "ui/avatar-frame-gold" : "ui/avatar-frame");
        ring.Node.IsOn = isNext;
        if (isNext) ring.Node.Breathe(1.1f);
        return this;
    }

    /// <param name="starsNeeded">That the player has yet to collect.</param>
    /// <param name="icon">What keeps it closed: lock or video.</param>
    public MapPlace ShowLocked(string? art, int starsNeeded, string icon = "lock")
    {
        Look(art, isLocked: true);
        padlock.ShowIcon(icon);
        needed.Text = starsNeeded.ToString();
        needed.Box.PlaceMiddle(Anchor.Middle, 22, 0, needed.PreferredSize.X + 4, 48);
        needed.Node.Parent!.IsOn = starsNeeded > 0;
        return this;
    }

    private void Look(string? art, bool isLocked)
    {
        cover.ShowCover(art);
        cover.Alpha = isLocked ? 0.45f : 1;
        (ground.Node.IsOn, padlock.Node.IsOn, needed.Node.IsOn, stars.Node.IsOn) = (isLocked, isLocked, isLocked, !isLocked);
        needed.Node.Parent!.IsOn = true;
        frame.Sprite = Art.Sprite("ui/avatar-frame");
        ring.Node.IsOn = false;
        Tween.Stop(ring.Node);
    }
}
