/*
 * Announces that rivals have been found, with a glow, a widening ring, a headline and a card for
 * the song. Build lays out the whole page and leaves it off, with title, artist and cover still
 * empty; Show turns it on, starts the light and fills the card. The fields carry the boxes from
 * the one to the other, so Show needs a component that came out of Build.
 */
using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Online;

/// <summary>The rivals are there: says so in a burst of light, and names the song.</summary>
public sealed class MatchFound : Component
{
    private const float SongAt = 0.7f;

    private Image light = null!, ring = null!, cover = null!;
    private Box words = null!, song = null!;
    private Label title = null!, artist = null!;

    public static MatchFound Build(Box page) => page.AddBox("Found").Fill().With<MatchFound>(found =>
    {
        var all = found.Box();
        found.light = all.AddBox("Light").PlaceMiddle(Anchor.Middle, 0, 290, 1100, 700).AddArt("fx/glow", Palette.Azure);
        found.light.Blend = Blend.Additive;
        found.ring = all.AddBox("Ring").PlaceMiddle(Anchor.Middle, 0, 320, 300, 300).AddArt("fx/ring", Palette.Aqua);
        found.ring.Blend = Blend.Additive;
        found.words = all.AddBox("Words").PlaceMiddle(Anchor.Middle, 0, 290, 1000, 200);
        found.words.AddBox("Swords").PlaceMiddle(Anchor.Middle, 0, 110, 150, 150).AddArt("icons/swords", Palette.Gold);
        found.words.AddBox("Text").PlaceMiddle(Anchor.Middle, 0, -30, 1000, 120).AddLine("502", TypeScale.Headline.Centred() with { Size = 88 });

        found.song = all.AddBox("Song").PlaceMiddle(Anchor.Middle, 0, -460, 1000, 260);
        found.song.AddArt("ui/card-selected");
        found.cover = found.song.AddBox("Cover").PlaceMiddle(Anchor.Left, 134, 0, 204, 204).AddCover(null);
        found.song.AddBox("Plays").FillTop(44, 48, 268, 40).AddLine("Battle.Song.Plays", TypeScale.Small, Palette.Aqua);
        found.title = found.song.AddBox("Title").FillTop(64, 100, 268, 40).AddLine("", TypeScale.Title);
        found.artist = found.song.AddBox("Artist").FillTop(48, 168, 268, 40).AddLine("", TypeScale.Text, Palette.Ice);
        found.Node.IsOn = false;
    });

    public void Show(DataSongInfor? played)
    {
        Node.IsOn = true;
        words.Node.Reward();
        light.Alpha = 0;
        light.FadeTo(0.7f, Motions.RewardSeconds).RealTime();
        // The start values are set afresh at each call, so a second Show begins its burst from the
        // start again. The ring, 300 wide, grows from 150 to 1020 while it fades out.
        ring.Node.LocalScale = new Vector2(0.5f);
        ring.Alpha = 0.9f;
        ring.Node.ScaleTo(3.4f, 0.9f).Ease(Ease.OutCubic).RealTime();
        ring.FadeTo(0, 0.9f).RealTime();
        // Without a song only the burst is played: the card goes off, and its texts are left as
        // they were.
        song.Node.IsOn = played != null;
        if (played == null) return;
        var known = BattleSongs.ToPlay(played);
        title.Say(Words.Plain(known.songName));
        artist.Say(known.ShownSinger);
        cover.ShowCover(known.coverUrl);
        song.Enter(delay: SongAt);
    }
}
