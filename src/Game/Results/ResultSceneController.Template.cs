using System.Numerics;
using Game.App;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Results;

public partial class ResultSceneController
{
    private static readonly string[] words = ["words/perfect", "words/great", "words/good", "icons/close"];

    [SceneTemplate(nameof(Scenes.ResultUI))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<ResultSceneController>(scene);
        var result = root.Get<ResultSceneController>()!;
        var page = Page.Build(root).Calm().Node;
        page.AddBox("Glow").PlaceMiddle(Anchor.Middle, 0, 520, 1080, 900).AddArt("stage/aurora-1", Tint.FromRgb(0x8C7BFF, 0.5f)).Blend = Blend.Additive;
        // A tap beside the buttons shows everything at once.
        page.AddBox("Skip").Fill().With<Image>(static area => area.Colour = Tint.Clear);
        page.Find("Skip")!.Add<Button>(static skip => (skip.GivesWay, skip.Sound) = (false, "")).OnClick(result.ShowAll);

        result.burst = page.AddBox("Burst").PlaceMiddle(Anchor.Middle, 0, 210, 900, 900).AddArt("fx/burst", Palette.Gold.WithAlpha(0));
        result.burst.Blend = Blend.Additive;
        BuildSong(page, result);
        result.stars = BuildRow(page, "Star", 196, 190, 34, 236);
        result.crownRow = page.AddBox("Crowns").PlaceMiddle(Anchor.Middle, 0, 46, 600, 110).Node;
        result.crowns = BuildRow(result.crownRow, "Crown", 0, 88, 20, 88);
        BuildScore(page, result);

        result.answers = page.AddBox("Answers").FillBottom(400);
        var next = result.answers.AddPart<ActionButton>("Next").Show("683", ButtonLook.Primary).OnClick(result.OnNextClick);
        next.Box.PlaceMiddle(Anchor.Bottom, 0, 300, 760, ActionButton.MainHeight);
        result.answers.AddPart<ActionButton>("Again").Wide(760).Show("Result.Again").OnClick(result.OnReplayClick).At(Anchor.Bottom, 0, 150);
        page.AddBox("Home").PlaceMiddle(Anchor.TopLeft, 88, -88, 96, 96).AddRoundButton("home", result.Menu);
    }

    private static void BuildSong(Node page, ResultSceneController result)
    {
        var cover = page.AddBox("Cover").PlaceMiddle(Anchor.Top, 0, -270, 320, 320);
        page.AddBox("CoverShadow").PlaceMiddle(Anchor.Top, 0, -282, 380, 380).AddArt("ui/shadow");
        cover.Node.SiblingIndex = page.Children.Count - 1;
        result.cover = cover.AddCover(null);
        var centred = TypeScale.Title with { Align = TextAlign.Center, Wrap = false, SmallestSize = TypeScale.Smallest };
        result.lbSongName = page.AddBox("Song").FillTop(64, 468, 80, 80).AddLabel("", centred);
        result.lbArtistName = page.AddBox("Artist").FillTop(44, 530, 80, 80).AddLabel("", centred with { Size = 32, Weight = FontWeight.Regular }, Palette.QuietText);
    }

    /// <summary>Three places in a slight arc, the middle one largest.</summary>
    private static Image[] BuildRow(Node parent, string name, float y, float side, float gap, float middle)
    {
        var row = new Image[3];
        for (var i = 0; i < 3; i++)
        {
            var size = i == 1 ? middle : side;
            row[i] = parent.AddBox(name).PlaceMiddle(Anchor.Middle, (i - 1) * (side + gap), i == 1 ? y + (middle - side) : y, size, size).AddArt("stars/star-off");
        }
        return row;
    }

    private static void BuildScore(Node page, ResultSceneController result)
    {
        result.textScore = page.AddBox("Score").PlaceMiddle(Anchor.Middle, 0, -70, 900, 160)
            .AddLabel("0", TypeScale.Headline with { Size = 140, Align = TextAlign.Center, EvenDigits = true, Wrap = false });
        result.textBest = page.AddBox("Best").PlaceMiddle(Anchor.Middle, 0, -212, 800, 48)
            .AddLabel("", TypeScale.Text.Centred().Number(), Palette.Ice);
        var ribbon = page.AddBox("NewBest").PlaceMiddle(Anchor.Middle, 0, -212, 560, 96);
        ribbon.AddArt("ui/ribbon-gold");
        ribbon.AddBox("Text").Fill(90, 12, 90, 4)
            .AddLabel(Localization.Get("6"), TypeScale.Text with { Weight = FontWeight.Bold, Align = TextAlign.Center, Wrap = false, SmallestSize = TypeScale.Smallest }, Palette.TextOnGold);
        result.newBest = ribbon.Node;

        var card = page.AddBox("Counts").PlaceMiddle(Anchor.Middle, 0, -384, 900, 176);
        card.AddArt("ui/glass");
        result.counts = new Label[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            var column = card.AddBox("Column").PlaceMiddle(Anchor.Middle, (i - 1.5f) * 212, 0, 200, 150);
            var word = column.AddBox("Word").PlaceMiddle(Anchor.Middle, 0, 36, 172, 48).AddArt(words[i], i == 3 ? Palette.QuietText : null);
            word.PreserveAspect = true;
            result.counts[i] = column.AddBox("Count").PlaceMiddle(Anchor.Middle, 0, -30, 190, 64)
                .AddLabel("0", TypeScale.Title with { Align = TextAlign.Center, EvenDigits = true, Wrap = false });
        }
    }
}
