using System.Numerics;
using Game.App;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>
/// A whole screen: the sky, a heading, and below it either <see cref="Content"/>, whose parts stand below each other and
/// scroll, or <see cref="List"/> for many rows of a kind.
/// <code>
/// var page = Page.Build(root, "Settings.Title", screen.OnKeyBack);
/// page.Content.AddPart&lt;Row&gt;().Show("Settings.Language", "globe").OnClick(ChooseLanguage);
/// </code>
/// </summary>
public sealed class Page : Component
{
    private const float FadeHeight = 44;
    private const float FootHeight = 196;

    /// <summary>The moon and the horizon are not to shine through what is read.</summary>
    private const float Veil = 0.6f, VeilUnderLists = 0.98f;

    private Image? veil;
    private Header? header;
    private Box? content;
    private RecyclingList? list;
    private EmptyState? empty;
    private Image? fade, footFade;
    private ScrollView? scroll;
    private bool hasAnswer;

    /// <summary>Between the heading of a panel and what stands below it in sight.</summary>
    private float belowTitle;

    private float top, bottom;

    /// <summary>Everything on the page.</summary>
    public Box Box => Node.Box();

    /// <summary>Between heading and foot, for what stands still.</summary>
    public Box Room { get; private set; } = null!;

    public bool HasHeader => header != null;

    public Header Header => header ?? throw new InvalidOperationException("A page without a title has no header.");

    /// <summary>What is added here stands below each other and scrolls.</summary>
    public Box Content => content ??= MakeContent();

    /// <summary>Rows of which only those in sight exist. Give it a <c>Kind</c> of <see cref="PartBoxes.Rows{T}"/>, then its <c>Count</c>.</summary>
    public RecyclingList List => list ??= MakeList();

    /// <summary>For a list that has nothing to show; hidden until it is told why.</summary>
    public EmptyState Empty
    {
        get
        {
            if (empty != null) return empty;
            empty = Room.AddPart<EmptyState>().InMiddleOf();
            empty.Hide();
            return empty;
        }
    }

    /// <param name="root">The node that <see cref="SSRoot.Build{T}"/> made, or that of a view.</param>
    /// <param name="title">None leaves the top free, for a <see cref="TopBar"/>.</param>
    /// <param name="mood">Which sky: night, lagoon, dusk or aurora.</param>
    public static Page Build(Node root, Words title = default, Action? back = null, string mood = "night")
    {
        var node = root.Get<SSRoot>() != null ? new Node("Canvas", root).Add<Canvas>().Node : root;
        if (node == root) node.Box().Fill();
        root.FadeAsView();
        return node.Add<Page>(page =>
        {
            node.AddBox("Sky").Fill().AddSky(mood);
            page.veil = node.AddBox("Veil").Fill().AddPlain(Palette.NightBlue.WithAlpha(Veil));
            page.Room = node.AddBox("Room").Fill(0, 0, 0, Header.Height);
            page.top = Header.Height;
            if (title.IsEmpty && back == null) return;
            page.header = node.AddBox("Header").BecomePart<Header>().Show(title, back);
            page.header.Box.FillTop(Header.Height);
        });
    }

    /// <summary>A page that lies on the sky of another screen, and between its bars.</summary>
    public static Page BuildPanel(Node root, Words title, float above, float below)
    {
        root.Box().Fill();
        return root.Add<Page>(page =>
        {
            page.Room = root.AddBox("Room");
            page.top = above;
            page.KeepFree(below);
            if (title.IsEmpty) return;
            var head = root.AddBox("Title").FillTop(Section.Height, above, Space.Page, Space.Page);
            head.AddLine(title, TypeScale.Headline);
            page.top += Section.Height;
            page.belowTitle = Space.BetweenRows;
            page.Arrange();
        });
    }

    /// <summary>The page's one answer, which stays at its foot.</summary>
    public ActionButton AddAnswer(Words words, Action clicked, ButtonLook look = ButtonLook.Primary)
    {
        var button = Node.AddPart<ActionButton>("Answer").Show(words, look).OnClick(clicked);
        button.Box.PlaceMiddle(Anchor.Bottom, 0, FootHeight / 2 + 10, 760, KidMode.HeightOf(ActionButton.MainHeight));
        KeepFree(FootHeight);
        hasAnswer = true;
        SoftenFoot();
        return button;
    }

    /// <summary>A part that stays in sight above what scrolls, such as <see cref="Segments"/> or a <see cref="SearchField"/>.</summary>
    public T AddHead<T>() where T : Part, new()
    {
        var part = Node.AddPart<T>();
        var height = part.Box.Height;
        top += belowTitle;
        belowTitle = 0;
        part.Box.FillTop(height, top, Space.Page, Space.Page);
        top += height + Space.BetweenRows;
        Arrange();
        return part;
    }

    /// <summary>Scrolls back to the top, for another view of the same page.</summary>
    public void GoToStart() => scroll?.JumpTo(Vector2.Zero);

    /// <summary>For a page whose words stand all over the sky.</summary>
    public Page Calm()
    {
        veil?.Alpha = VeilUnderLists;
        return this;
    }

    private void KeepFree(float foot)
    {
        bottom = Math.Max(bottom, foot);
        Arrange();
    }

    private void Arrange()
    {
        Room.Fill(0, bottom, 0, top);
        fade?.Box.FillTop(FadeHeight, top);
    }

    private Box MakeContent()
    {
        scroll = MakeRoomForScrolling("Content").With<ScrollView>();
        var stack = scroll.Content.BecomeStack();
        stack.Get<VerticalLayout>()!.Padding = new Border(Space.Page, 60, Space.Page, FadeHeight);
        return stack;
    }

    private RecyclingList MakeList() => MakeRoomForScrolling("List").With<RecyclingList>(static rows =>
    {
        (rows.Spacing, rows.Padding) = (new Vector2(Space.BetweenRows), new Border(Space.Page, 60, Space.Page, FadeHeight));
        ScrollHandle.AddTo(rows.Scroll);
    });

    private Box MakeRoomForScrolling(string name)
    {
        veil?.Alpha = VeilUnderLists;
        var box = Room.AddBox(name).Fill();
        box.Node.SiblingIndex = 0;
        // What scrolls goes softly behind the heading.
        fade = Node.AddBox("Fade").AddArt("ui/fade", Palette.PageTop);
        fade.Box.FillTop(FadeHeight, top);
        fade.Node.SiblingIndex = Room.Node.SiblingIndex + 1;
        SoftenFoot();
        return box;
    }

    /// <summary>And softly behind the answer.</summary>
    private void SoftenFoot()
    {
        if (!hasAnswer || fade == null || footFade != null) return;
        footFade = Room.AddBox("Foot").FillBottom(FadeHeight).AddBox("Fade").Fill().AddArt("ui/fade", Palette.NightBlue);
        footFade.Node.LocalScale = new Vector2(1, -1);
    }
}
