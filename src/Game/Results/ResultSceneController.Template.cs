using Game.App;
using Game.Kit;
using Game.Playlists;
using Game.Ui.Menu;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Results;

public partial class ResultSceneController
{
    private static readonly string[] words = ["words/perfect", "words/great", "words/good", "icons/close"];

    private const float CardHeight = 352, CoverSide = 148, BesideButtons = 160;

    private Box song = null!, toPlaylist = null!;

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

        result.burst = page.AddBox("Burst").PlaceMiddle(Anchor.Middle, 0, 526, 900, 900).AddArt("fx/burst", Palette.Gold.WithAlpha(0));
        result.burst.Blend = Blend.Additive;
        BuildSong(page, result);
        result.stars = BuildRow(page, "Star", 502, 170, 34, 212);
        result.crownRow = page.AddBox("Crowns").PlaceMiddle(Anchor.Middle, 0, 372, 600, 100).Node;
        result.crowns = BuildRow(result.crownRow, "Crown", 0, 80, 20, 80);
        BuildScore(page, result);
        BuildMapProgress(page, result);
        BuildWaysOn(page, result);
        BuildFirstEnding(page, result);
        page.AddBox("Home").PlaceMiddle(Anchor.TopLeft, 88, -88, 96, 96).AddRoundButton("home", result.Menu);
        result.toPlaylist = page.AddBox("Playlist").PlaceMiddle(Anchor.TopLeft, 88, -212, 96, 96);
        result.toPlaylist.AddRoundButton("plus", AddToPlaylist);
    }

    private static void AddToPlaylist()
    {
        if (Song is { troveID.Length: > 0 } song) AddToPlaylistViewController.Create(song.troveID, song.songName);
    }

    /// <summary>Below the top bar, whose chips grow with what the player owns.</summary>
    private static void BuildSong(Node page, ResultSceneController result)
    {
        var row = result.song = page.AddBox("Song").PlaceMiddle(Anchor.Top, 0, -234, 1000, CoverSide);
        row.AddBox("CoverShadow").PlaceMiddle(Anchor.Left, CoverSide / 2, -8, CoverSide + 40, CoverSide + 40).AddArt("ui/shadow");
        result.cover = row.AddBox("Cover").PlaceMiddle(Anchor.Left, CoverSide / 2, 0, CoverSide, CoverSide).AddCover(null);
        result.lbSongName = row.AddBox("Name").FillTop(60, 16, CoverSide + Space.InCard, 0).AddLine(Words.Plain(""), TypeScale.Title);
        result.lbArtistName = row.AddBox("Artist").FillTop(44, 80, CoverSide + Space.InCard, 0).AddLine(Words.Plain(""), TypeScale.Small, Palette.QuietText);
        result.mascot = page.AddBox("Mascot").PlaceMiddle(Anchor.TopRight, -155, -771, 200, 200).AddArt("mascot/happy");
    }

    /// <summary>Cover and names stand in the middle together, however long the names are.</summary>
    private void ShowSong(string? name, string? artist, string? coverUrl)
    {
        lbSongName.Say(Words.Plain(name ?? ""));
        lbArtistName.Say(Words.Plain(artist ?? ""));
        cover.ShowCover(coverUrl);
        var names = MathF.Ceiling(Math.Max(lbSongName.PreferredSize.X, lbArtistName.PreferredSize.X));
        song.Width = Math.Min(CoverSide + Space.InCard + names, Screen.Width - BesideButtons - Space.Page);
        // A long one moves over rather than under the buttons at the left.
        song.Position = song.Position with { X = Math.Max(0, BesideButtons + (song.Width - Screen.Width) / 2) };
    }

    /// <summary>How far the next page of the map is.</summary>
    private static void BuildMapProgress(Node page, ResultSceneController result)
    {
        var row = page.AddBox("MapProgress").PlaceMiddle(Anchor.Middle, 0, -67, 760, 44);
        result.progressMapParent = row.Node;
        result.destStarFly = row.AddBox("Star").PlaceMiddle(Anchor.Left, 22, 0, 44, 44);
        result.destStarFly.AddArt("stars/star");
        result.progressMapFillWithTrack = row.AddBox("Progress").BecomePart<ProgressFillWithTrack>().Wide(640);
        result.progressMapFillWithTrack.At(Anchor.Middle, 0, 0);
        row.AddBox("Goal").PlaceMiddle(Anchor.Right, -22, 0, 40, 40).AddArt("icons/map", Palette.Gold);
    }

    /// <summary>The next song, again, what else can be done here, and more songs.</summary>
    private static void BuildWaysOn(Node page, ResultSceneController result)
    {
        result.answers = page.AddBox("Answers").FillBottom(880);
        var suggestions = result.suggestSong = result.answers.Node.Add<ResultSuggestSong>();
        suggestions.Next = result.answers.AddPart<HeroCard>("Next").OnClick(result.OnNextClick);
        suggestions.Next.Box.PlaceMiddle(Anchor.Top, 0, -176, 1000, 300);
        var row = result.answers.AddColumns(TileButton.Height, name: "Ways").FillTop(TileButton.Height, 342, Space.Page, Space.Page);
        row.AddPart<TileButton>("Again").Show("Result.Again", "retry").OnClick(result.OnReplayClick);
        result.buttons = row.Node.Add<GroupBtnVoziControll>(group => group.Lay(row, result.ShowVideoReward));
        var more = result.answers.AddBox("More").FillTop(CardHeight, 506, Space.Page, Space.Page);
        suggestions.Shelf = more.AddShelf(CardHeight);
        suggestions.Shelf.Node.Parent!.Parent!.Box().Fill();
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
        result.textScore = page.AddBox("Score").PlaceMiddle(Anchor.Middle, 0, 268, 900, 150)
            .AddLabel("0", TypeScale.Headline with { Size = 132, Align = TextAlign.Center, EvenDigits = true, Wrap = false });
        result.textBest = page.AddBox("Best").PlaceMiddle(Anchor.Middle, 0, 152, 800, 48)
            .AddLabel("", TypeScale.Text.Centred().Number(), Palette.Ice);
        var ribbon = page.AddBox("NewBest").PlaceMiddle(Anchor.Middle, 0, 152, 560, 96);
        ribbon.AddArt("ui/ribbon-gold");
        ribbon.AddBox("Text").Fill(90, 12, 90, 4)
            .AddLabel(Localization.Get("6"), TypeScale.Text with { Weight = FontWeight.Bold, Align = TextAlign.Center, Wrap = false, SmallestSize = TypeScale.Smallest }, Palette.TextOnGold);
        result.newBest = ribbon.Node;

        var card = page.AddBox("Counts").PlaceMiddle(Anchor.Middle, 0, 34, 900, 124);
        card.AddArt("ui/glass");
        result.counts = new Label[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            var column = card.AddBox("Column").PlaceMiddle(Anchor.Middle, (i - 1.5f) * 212, 0, 200, 124);
            var word = column.AddBox("Word").PlaceMiddle(Anchor.Middle, 0, 30, 164, 44).AddArt(words[i], i == 3 ? Palette.QuietText : null);
            word.PreserveAspect = true;
            result.counts[i] = column.AddBox("Count").PlaceMiddle(Anchor.Middle, 0, -26, 190, 60)
                .AddLabel("0", TypeScale.Title with { Align = TextAlign.Center, EvenDigits = true, Wrap = false });
        }
    }
}
