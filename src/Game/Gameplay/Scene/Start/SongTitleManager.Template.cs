using Game.Gameplay.Engine;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Gameplay.Scene;

public partial class SongTitleManager
{
    private static readonly TextStyle name =
        TypeScale.Headline with { Size = 64, Align = TextAlign.Center, Wrap = false, SmallestSize = 34 };
    private static readonly TextStyle line = TypeScale.Text with { Align = TextAlign.Center, Wrap = false, SmallestSize = TypeScale.Smallest, EvenDigits = true };

    /// <summary>The engine's set-up fills it, and its start takes it away.</summary>
    public static SongTitleManager Build(Box place, GamePlayCore engine) => place.Node.Add<SongTitleManager>(title =>
    {
        var normal = place.AddBox("Normal").Fill();
        title.normalObj = normal.Node;
        title.songTitleVS = normal.Node.Add<VisualState>();
        title.BuildSongPanel(normal.AddBox("SongPanel").PlaceMiddle(Anchor.Middle, 0, 250, 900, 460));
        title.BuildShortPanel(normal.AddBox("Short").PlaceMiddle(Anchor.Middle, 0, 560, 900, 170));

        var challenge = place.AddBox("Challenge").PlaceMiddle(Anchor.Middle, 0, 250, 800, 260);
        title.challengeObj = challenge.Node;
        challenge.AddArt("ui/panel", Tint.White.WithAlpha(0.86f));
        title.lbBestScoreChallenge = challenge.AddBox("Own").FillTop(90, down: 36, left: 40, right: 40).AddLabel("", TypeScale.Title with { Align = TextAlign.Center, Wrap = false, SmallestSize = 28 });
        title.lbWorldScoreChallenge = challenge.AddBox("World").FillBottom(90, up: 36, left: 40, right: 40).AddLabel("", line, Palette.QuietText);
        challenge.Node.IsOn = false;

        engine.OnGameSetUp += () =>
        {
            // The boosters bring the song's name with them.
            if (title.IsDestroyed) return;
            title.Node.IsOn = !UIBoost.AreOffered;
            title.SetCurrentTheme(SceneTree.Find<GamePlaySceneController>()?.GetCurTheme());
            title.ApplySongTitle();
        };
        title.Node.IsOn = false;
    });

    /// <summary>States are set up here, since the pieces that they show are made here.</summary>
    protected override void Created()
    {
        var panel = Node.Find("Normal/SongPanel")!;
        var brief = Node.Find("Normal/Short")!;
        songTitleVS!.States("Normal", "SongPanel").Show(brief, true, false).Show(panel, false, true);
        songTitleVS.RefreshState();
    }

    private void BuildSongPanel(Box panel)
    {
        panel.AddArt("ui/panel", Tint.White.WithAlpha(0.86f));
        lbSongName1 = panel.AddBox("Song").FillTop(84, down: 40, left: 44, right: 44).AddLabel("", name);
        lbArtistName1 = panel.AddBox("Artist").FillTop(48, down: 126, left: 44, right: 44).AddLabel("", line, Palette.QuietText);
        var marks = panel.AddBox("Marks").PlaceMiddle(Anchor.Middle, 0, -28, 390, 116);
        foreach (var art in (string[])["stars/star", "stars/crown"])
            for (var i = 0; i < SongMarks.Count; i++) stars.Add(AddMark(SongMarks.Place(marks.AddBox($"{art} {i}"), marks, i), art));
        lbHightScore1 = panel.AddBox("Best").FillBottom(56, up: 40, left: 44, right: 44).AddLabel("", line);
    }

    private void BuildShortPanel(Box panel)
    {
        lbSongName = panel.AddBox("Song").FillTop(84).AddLabel("", name);
        var best = panel.AddBox("Best").FillBottom(56);
        best.AddLabel("", line, Palette.Gold);
        lbHightScore = best.With<TextZel>();
    }

    private static VisualState AddMark(Box box, string art)
    {
        var picture = box.AddArt(art + "-off");
        return box.Node.Add<VisualState>(look => look.States("off", "on").Set(sprite => picture.Sprite = sprite, Art.Sprite(art + "-off"), Art.Sprite(art)));
    }
}
