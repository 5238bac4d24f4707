using System.Collections;
using System.Numerics;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Routines;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Cosmetics;

/// <summary>Plays a short tile and then a long one of a set, again and again, with the lights of their hits.</summary>
public sealed class PreviewTileShop : Component
{
    private const float beforeHit1 = 0.5f, afterHit1 = 0.75f, afterHit2 = 1, tweening = 0.5f;
    private const float TileWidth = 234, ShortHeight = 480, LongHeight = 700, Gone = 0.22f;

    private Image shortTile = null!, longTile = null!, trail = null!, next = null!, flash = null!, ring = null!;
    private Tint light = Tint.White;
    private Routine? simulate;

    internal static PreviewTileShop Build(Box box) => box.Node.Add<PreviewTileShop>(it =>
    {
        it.next = Tile("Next", "tiles/short-lilac", 3, LookPreview.Line + 330, ShortHeight);
        it.shortTile = Tile("Short", "tiles/short", 1, LookPreview.Line - 120, ShortHeight);
        it.longTile = Tile("Long", "tiles/long-skin", 2, LookPreview.Line - 60, LongHeight);
        it.trail = Tile("Trail", "tiles/long-fill", 2, LookPreview.Line - 60, 0);
        it.flash = Light("Flash", "fx/hit");
        it.ring = Light("Ring", "fx/ring");

        Image Tile(string name, string art, int lane, float y, float height)
        {
            var tile = box.AddBox(name);
            tile.PlaceMiddle(Anchor.BottomLeft, LookPreview.MiddleOf(lane), y + height / 2, TileWidth, height);
            return tile.AddArt(art);
        }

        Image Light(string name, string art)
        {
            var image = box.AddBox(name).PlaceMiddle(Anchor.BottomLeft, 0, LookPreview.Line, 420, 420).AddArt(art, Tint.Clear);
            image.Blend = Blend.Additive;
            return image;
        }
    });

    internal void Show(DrawnTileSet? set, Tint hit)
    {
        light = hit;
        shortTile.Sprite = set?.Picture("short") ?? Art.Sprite("tiles/short");
        longTile.Sprite = set?.Picture("long-skin") ?? Art.Sprite("tiles/long-skin");
        trail.Sprite = set?.Picture("long-fill") ?? Art.Sprite("tiles/long-fill");
        next.Sprite = set?.Picture("short-lilac") ?? Art.Sprite("tiles/short-lilac");
        Play();
    }

    /// <summary>From the beginning.</summary>
    public void Play()
    {
        simulate?.Stop();
        if (IsLive) simulate = Run(Simulate());
    }

    protected override void Enabled() => Play();

    private IEnumerator Simulate()
    {
        SetupShort();
        SetupLong();
        while (true)
        {
            yield return Wait.RealSeconds(beforeHit1);
            Hit(1);
            shortTile.Colour = Tint.White.WithAlpha(Gone);
            yield return Wait.RealSeconds(afterHit1);
            SetupShort();
            yield return null;
            Hit(2);
            var began = Time.RealNow;
            while (Time.RealNow - began < tweening)
            {
                UpdateLongTile(LongHeight * (float)((Time.RealNow - began) / tweening));
                yield return null;
            }
            UpdateLongTile(LongHeight);
            yield return Wait.RealSeconds(afterHit2);
            SetupLong();
        }
    }

    private void SetupShort() => shortTile.Colour = Tint.White;

    private void SetupLong() => UpdateLongTile(0);

    /// <summary>How far the long tile is played.</summary>
    private void UpdateLongTile(float height)
    {
        trail.Node.IsOn = height >= 40;
        if (trail.Node.IsOn)
            trail.Box.PlaceMiddle(Anchor.BottomLeft, LookPreview.MiddleOf(2), LookPreview.Line - 60 + height / 2, TileWidth, height);
    }

    private void Hit(int lane)
    {
        foreach (var (image, seconds, from, to) in (ReadOnlySpan<(Image, float, float, float)>)[(flash, 0.3f, 0.6f, 1), (ring, 0.45f, 0.5f, 1)])
        {
            var at = image;
            at.Box.PlaceMiddle(Anchor.BottomLeft, LookPreview.MiddleOf(lane), LookPreview.Line, 420, 420);
            Tween.Stop(at);
            var (small, large) = (from, to);
            Tween.Number(0, 1, seconds, part =>
            {
                at.Colour = light.WithAlpha(1 - part);
                at.Node.LocalScale = new Vector2(float.Lerp(small, large, part));
            }, at).Ease(Ease.OutCubic).RealTime();
        }
    }
}
