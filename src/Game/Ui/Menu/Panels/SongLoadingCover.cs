using Game.Config;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Ui.Menu;

/// <summary>Answers the choice of a song: its cover comes forward, to where the game's own loading screen then shows it.</summary>
public sealed class SongLoadingCover : Component
{
    private const float CoverSize = 464, Longest = 6;

    private Image cover = null!;
    private Label? songNameText;
    private Label authorText = null!;

    public void Show(ConfigSongDataItem? song)
    {
        if (song == null) return;
        if (songNameText == null) Lay();
        cover.ShowCover(song.coverUrl);
        songNameText!.Say(Words.Plain(song.songName));
        authorText.Say(song.ShownSinger);
        Node.IsOn = true;
        var group = Node.GetOrAdd<Group>();
        Tween.Stop(group);
        group.Alpha = 0;
        // A game that does not open gives the menu back.
        Tween.Call(Longest, Hide, group).RealTime();
        group.FadeTo(1, Motions.EnterSeconds).Ease(Ease.OutCubic).RealTime();
        var frame = cover.Node.Parent!;
        Tween.Stop(frame);
        frame.LocalScale = new System.Numerics.Vector2(Motions.SmallestScale);
        frame.ScaleTo(1, Motions.EnterSeconds).Ease(Ease.OutCubic).RealTime();
    }

    public void Hide() => Node.IsOn = false;

    private void Lay()
    {
        var box = this.Box();
        box.AddBox("Night").Fill().AddPlain(Palette.NightBlue.WithAlpha(0.94f)).IsTarget = true;
        cover = box.AddBox("Cover").PlaceMiddle(Anchor.Middle, 0, 355, CoverSize, CoverSize).AddCover(null);
        songNameText = box.AddBox("Song").PlaceMiddle(Anchor.Middle, 0, 42, 920, 90).AddLine("", TypeScale.Title.Centred());
        authorText = box.AddBox("Artist").PlaceMiddle(Anchor.Middle, 0, -32, 920, 60).AddLine("", TypeScale.Text.Centred(), Palette.QuietText);
    }
}
