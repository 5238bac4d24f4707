using Game.Charts;
using Game.Kit;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Gameplay.Scene;

// The loading screen: the song's cover among five small pictures, and how far it is.
public static partial class GamePlayScene
{
    /// <summary>Where the small pictures lie around the cover, and how large each is.</summary>
    private static readonly (float X, float Y, float Size, float Angle)[] icons =
        [(-350, 700, 150, -8), (350, 640, 176, 7), (-388, 236, 170, 6), (392, 214, 146, -6), (0, 790, 120, 3)];

    private const int Hints = 5;

    /// <summary>What an event shows in place of the sky, as long as it lasts.</summary>
    public const string EventSky = "Party_LoadingUrl";

    private static void BuildLoading(Node root, GamePlaySceneController scene)
    {
        var canvas = new Node("Loading", root).Add<Canvas>();
        canvas.Order = LoadingOrder;
        var page = canvas.Node.AddBox("Page").Fill();
        scene.canvasGroup = page.Node.Add<Group>();
        scene.levelLoader = canvas.Node.Add<LevelLoader2>();
        page.AddBox("Sky").Fill().AddSky().ShowSky(Preferences.GetText(EventSky));

        // Gone before the words of the song's start come through the sky.
        page = page.AddBox("Told").Fill();
        scene.loadingWords = page.Node.Add<Group>();
        var told = BuildLoadingPage(page, scene.OnClick_Retry, scene.OnClick_Home);
        (scene.coverImage, scene.songNameText, scene.authorText) = (told.Cover, told.Song, told.Artist);
        (scene.progressPercent, scene.textPercent, scene.textLoading) = (told.Progress, told.Percent, told.Status);
        scene.panelButtons = told.Buttons;
    }

    /// <summary>What is told while a song loads. The buttons are hidden until something went wrong.</summary>
    /// <param name="hints">So many of the things worth knowing are true where the song is played.</param>
    internal static LoadingPage BuildLoadingPage(Box page, Action retry, Action home, int hints = Hints)
    {
        BuildSquares(page);
        var cover = page.AddBox("CoverPlace").PlaceMiddle(Anchor.Middle, 0, 360, 460, 460);
        cover.AddBox("Shadow").Fill(-40, -56, -40, -24).AddArt("ui/shadow");
        var picture = cover.AddBox("Cover").Fill().AddCover(null);

        var centred = TypeScale.Headline with { Size = 60, Align = TextAlign.Center, SmallestSize = 32, Wrap = false, Rich = false };
        var song = page.AddBox("Song").PlaceMiddle(Anchor.Middle, 0, 40, 820, 84).AddLabel("", centred);
        song.Overflow = TextOverflow.Shorten;
        var artist = page.AddBox("Artist").PlaceMiddle(Anchor.Middle, 0, -32, 900, 50)
            .AddLabel("", TypeScale.Text with { Align = TextAlign.Center, Wrap = false, Rich = false, SmallestSize = TypeScale.Smallest }, Palette.QuietText);
        var (progress, percent) = BuildProgress(page);
        var status = page.AddBox("Status").PlaceMiddle(Anchor.Middle, 0, -346, 860, 120)
            .AddLabel("", TypeScale.Small with { Size = 32, Align = TextAlign.Center, SmallestSize = TypeScale.Smallest }, Palette.QuietText);
        BuildHints(page, hints);

        var buttons = page.AddBox("Buttons").PlaceMiddle(Anchor.Middle, 0, -560, 700, 256);
        buttons.AddPart<ActionButton>("Retry").Show("Loading.Retry", ButtonLook.Primary).OnClick(retry).Box.FillTop(ActionButton.Height);
        buttons.AddPart<ActionButton>("Home").Show("Loading.Home").OnClick(home).Box.FillBottom(ActionButton.Height);
        buttons.Node.IsOn = false;
        return new LoadingPage(picture, song, artist, progress, percent, status, buttons.Node);
    }

    private static void BuildSquares(Box page)
    {
        var views = page.AddBox("Squares").Fill().Node.Add<SongLoadingScreenConfig>();
        foreach (var (x, y, size, angle) in icons)
        {
            var square = page.AddBox("Square").PlaceMiddle(Anchor.Middle, x, y, size, size);
            square.Node.LocalAngle = angle;
            var picture = square.Node.Add<Image>();
            (picture.Colour, picture.IsTarget) = (Tint.White.WithAlpha(0.55f), false);
            views.iconviews.Add(square.Node.Add<LoadingIconView>(view => view.icon = picture));
        }
    }

    /// <summary>One of a few things worth knowing.</summary>
    private static void BuildHints(Box page, int count)
    {
        var place = page.AddBox("Hints").PlaceMiddle(Anchor.Middle, 0, -800, 900, 100);
        var hints = place.Node.Add<RandomHintLoadingMainGame>();
        var shown = ChangeLoadingSong.GetIndexLoading() is { } turn ? Math.Abs(turn) % count : Random.Shared.Next(count);
        for (var i = 0; i < count; i++)
        {
            var hint = place.AddBox($"Hint{i + 1}").Fill();
            hint.AddLabel(Localization.Get($"Loading.Hint{i + 1}"), TypeScale.Small with { Size = 32, Align = TextAlign.Center, SmallestSize = TypeScale.Smallest }, Palette.QuietText);
            hint.Node.IsOn = i == shown;
            hints.hintlb.Add(hint.Node);
        }
    }

    private static (Slider Bar, Label Percent) BuildProgress(Box page)
    {
        var bar = page.AddBox("Progress").PlaceMiddle(Anchor.Middle, 0, -200, 640, 24);
        bar.AddArt("ui/progress");
        var progress = bar.Node.Add<Slider>(slider =>
        {
            slider.Interactable = slider.FadesWhenDisabled = false;
            slider.Filled = bar.AddBox("Done").Fill();
        });
        progress.Filled!.AddArt("ui/progress-fill");
        var percent = page.AddBox("Percent").PlaceMiddle(Anchor.Middle, 0, -258, 300, 56)
            .AddLabel("0%", TypeScale.Text with { Weight = FontWeight.SemiBold, Align = TextAlign.Center, EvenDigits = true, Wrap = false });
        return (progress, percent);
    }
}
