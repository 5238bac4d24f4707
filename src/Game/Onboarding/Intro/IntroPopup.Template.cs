/*
 * Builds the intro's scene: a box for the welcome survey, three pages under one pager, and a foot
 * with the dots and the button to go on. Build ties the events of the pager and of the artist list
 * to the handlers of IntroPopup, whose Setup later gives the pager the names of the pages in use.
 * AddPage gives each page a VisualState that sets its place across the screen.
 */
using Game.App;
using Game.Kit;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Onboarding;

// Three pages: how to play, where songs are, and the favourites.
public sealed partial class IntroPopup
{
    private Box subIntroCanvas = null!;
    private PagingManager dots = null!;
    private Group navigation = null!;
    private ActionButton next = null!;

    [SceneTemplate(nameof(Scenes.AB_Intro4))]
    private static void Build(Node scene)
    {
        var root = SSRoot.Build<IntroPopup>(scene);
        var intro = root.Get<IntroPopup>()!;
        var page = Page.Build(root);
        WelcomeSurvey.Build(page.Room.AddBox("Welcome").Fill());
        var pages = intro.subIntroCanvas = page.Room.AddBox("Pages").Fill();
        pages.AddPlain(Palette.NightBlue).IsTarget = true;
        var pager = intro.snapScrollView = pages.Node.Add<SnapScrollView>(static it => it.snap = true);
        pager.AddChild(AddPage(pages, "HowToPlay", "tutorial/tap", "Loading.Hint1"));
        pager.AddChild(AddPage(pages, "Songs", "mascot/happy", "PopUp.Discover.Text"));
        // CanNextPage compares with the same constant to hold the player on this page until an
        // artist is picked, where the test asks for that.
        var artists = AddPage(pages, ArtistPage, null, "Intro.Artists");
        intro.singerList = SingerList.Build(artists.Node.AddBox("Artists").Fill());
        pager.AddChild(artists);
        pager.OnPageChanged += intro.onPageChanged;
        pager.OnProgressChanged += intro.onProgessChanged;
        pager.OnDragging += moved => intro.isDragged = moved;
        intro.singerList.OnItemSelected += intro.OnSingerItemSelected;

        var foot = pages.AddBox("Navigation").FillBottom(320);
        // One group holds the dots and the button, so onProgessChanged fades both through a single
        // alpha.
        intro.navigation = foot.Node.Add<Group>();
        intro.dots = PagingManager.Build(foot.AddBox("Dots").FillTop(40), PagingType.ThreeDot);
        intro.next = foot.AddPart<ActionButton>("Next").OnClick(intro.BtnNext_Click);
        intro.next.Box.PlaceMiddle(Anchor.Bottom, 0, 108, 760, ActionButton.MainHeight);
    }

    private static VisualState AddPage(Box pages, string name, string? art, string words)
    {
        var page = pages.AddBox(name).Fill();
        page.Node.IsOn = false;
        page.AddBox("Words").FillTop(200, 160, Space.Page, Space.Page).AddWords(words, TypeScale.Title.Centred());
        if (art != null) page.AddBox("Picture").PlaceMiddle(Anchor.Middle, 0, 0, 620, 620).AddArt(art);
        // The shares -1, 0 and 1 belong to the three states in order: on pages 1080 wide, BEFORE
        // stands at -1080, HERE at 0 and AFTER at 1080. Only X changes.
        return page.Node.Add<VisualState>(look => look.States("BEFORE", "HERE", "AFTER")
            .Blend(share => page.Position = page.Position with { X = share * pages.Width }, -1, 0, 1));
    }
}
