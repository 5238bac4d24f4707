using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ads;

// What the clip shows.
internal sealed partial class SongClip
{
    private const int Lanes = 4, MostTiles = 28;
    private const float LaneWidth = 160, TileHeight = 230, Line = 440, Ceiling = 960, Speed = 380, LightSeconds = 0.45f;

    private readonly List<(Box Box, Group Group, Image Tile, Image Light)> tiles = [];
    private Group everything = null!;
    private Label left = null!;
    private Image watched = null!;
    private Box cover = null!;
    private int secondsShown = -1;

    private void Lay()
    {
        var screen = Node.AddBox("Screen").Fill();
        everything = screen.Node.Add<Group>();
        screen.AddBox("Ground").Fill().AddPlain(Palette.NightBlue).IsTarget = true;
        screen.AddBox("Stars").FillTop(1300).AddArt("stage/stars");
        screen.AddBox("Beams").Fill().AddArt("stage/beams", Palette.Violet.WithAlpha(0.5f)).Blend = Blend.Additive;

        var lanes = screen.AddBox("Lanes").Place(Anchor.Bottom, 0, 0, Lanes * LaneWidth, Ceiling);
        lanes.AddBox("Line").PlaceMiddle(Anchor.Bottom, 0, Line, Lanes * LaneWidth + 40, 6).AddPlain(Palette.Aqua.WithAlpha(0.8f), 3);
        for (var i = 0; i < MostTiles; i++) tiles.Add(AddTile(lanes));

        cover = screen.AddBox("Cover").PlaceMiddle(Anchor.Top, 0, -400, 400, 400);
        cover.AddBox("Glow").PlaceMiddle(Anchor.Middle, 0, 0, 760, 760).AddArt("fx/glow", Palette.Violet.WithAlpha(0.7f));
        cover.AddBox("Picture").Fill().AddCover(song?.coverUrl);
        screen.AddBox("Title").PlaceMiddle(Anchor.Top, 0, -670, 960, 90).AddLine(Words.Plain(song?.songName ?? "Chordara"), TypeScale.Headline.Centred());
        screen.AddBox("Artist").PlaceMiddle(Anchor.Top, 0, -740, 960, 56).AddLine(song?.ShownSinger ?? default, TypeScale.Text.Centred(), Palette.QuietText);

        screen.AddBox("Call").PlaceMiddle(Anchor.Bottom, 0, 250, 960, 60).AddWords("Clip.Song", TypeScale.Title.Centred());
        var bar = screen.AddBox("Time").PlaceMiddle(Anchor.Bottom, 0, 130, 640, 12);
        bar.AddPlain(Palette.PanelLight, 6);
        watched = bar.AddBox("Watched").Fill().AddPlain(Palette.Gold, 6);
        left = screen.AddBox("Left").PlaceMiddle(Anchor.Bottom, 0, 80, 960, 50).AddWords("", TypeScale.Small.Centred(), Palette.QuietText);
        screen.AddBox("Close").PlaceMiddle(Anchor.TopRight, -84, -84, 96, 96).AddRoundButton("close", Close);
        Fade(0);
        everything.FadeTo(1, Motions.EnterSeconds).RealTime();
    }

    private static (Box, Group, Image, Image) AddTile(Box lanes)
    {
        var box = lanes.AddBox("Tile").Place(Anchor.Bottom, 0, 0, LaneWidth - 12, TileHeight);
        var tile = box.AddBox("Look").Fill().AddArt("tiles/short");
        var light = box.AddBox("Light").PlaceMiddle(Anchor.Bottom, 0, 60, 420, 420).AddArt("fx/hit", Palette.Ice);
        light.Blend = Blend.Additive;
        box.Node.IsOn = false;
        return (box, box.Node.Add<Group>(), tile, light);
    }

    private void Fade(float alpha)
    {
        Tween.Stop(everything);
        everything.Alpha = Math.Clamp(alpha, 0, 1);
    }

    private void Show()
    {
        watched.Box.SetAnchors(Vector2.Zero, new Vector2((float)Math.Min(seen / Length, 1), 1));
        var seconds = (int)Math.Ceiling(Length - seen);
        if (seconds != secondsShown) left.Say(Words.Of("Clip.Left", secondsShown = Math.Max(seconds, 0)));
        ShowTiles();
    }

    /// <summary>Tiles come out of the dark below the title, and burst into light at the line as their note sounds.</summary>
    private void ShowTiles()
    {
        if (read == null) return;
        var (now, used, beat) = (SongTime, 0, 0f);
        foreach (var (time, lane) in read.Tiles)
        {
            var wait = (float)(time - now);
            if (wait < -LightSeconds) continue;
            var y = Line + wait * Speed;
            if (y > Ceiling || used == tiles.Count) break;
            var (box, group, tile, light) = tiles[used++];
            var lit = Math.Clamp(-wait / LightSeconds, 0, 1);
            box.Node.IsOn = true;
            box.Position = new Vector2((lane - (Lanes - 1) / 2f) * LaneWidth, Math.Max(y, Line));
            group.Alpha = Math.Clamp((Ceiling - y) / TileHeight, 0, 1);
            tile.Alpha = wait > 0 ? 1 : Math.Max(0, 1 - 3 * lit);
            light.Alpha = wait > 0 ? 0 : 1 - lit;
            light.Node.LocalScale = new Vector2(0.6f + 0.6f * Ease.OutCubic.At(lit));
            if (wait <= 0) beat = Math.Max(beat, 1 - lit);
        }
        for (; used < tiles.Count; used++) tiles[used].Box.Node.IsOn = false;
        cover.Node.LocalScale = new Vector2(1 + 0.035f * beat * beat);
    }
}
