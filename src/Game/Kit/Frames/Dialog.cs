using System.Numerics;
using Game.App;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>
/// A pop-up's card: a title, a text, what else it holds, and a row of answers. It is as high as that needs.
/// <code>
/// var dialog = Dialog.Build(node, "Leave.Title", close: OnClose);
/// dialog.Say("Leave.Text");
/// dialog.Answer("Leave.Leave", Leave);
/// dialog.Answer("Leave.Stay", OnClose, ButtonLook.Primary);
/// </code>
/// </summary>
public sealed class Dialog : Component
{
    public const float Width = 880, Highest = 1520;

    private const float Inner = Width - 2 * Space.InPanel, TitleHeight = 64, AnswerGap = 28, AboveAnswers = 20, BesideCorners = 64, DimSeconds = 0.16f;

    private static readonly Motion show = new Motion("show").Track(static (node, at) => node.Get<Dialog>()!.Pose(at), (0, 0), (Motions.EnterSeconds, 1));
    private static readonly Motion hide = new Motion("hide").Track(static (node, at) => node.Get<Dialog>()!.Pose(at), (0, 1), (Motions.LeaveSeconds, 0));

    private Image? dim;
    private Group group = null!;
    private Box head = null!;
    private Label title = null!;
    private Box text = null!;
    private Label said = null!;
    private Box? answers;

    public Box Card { get; private set; } = null!;

    /// <summary>Parts between the text and the answers, below each other.</summary>
    public Box Content { get; private set; } = null!;

    /// <summary>How much of what lies behind a scene's dialog is dimmed, up to 1. Less where it is to be seen.</summary>
    public float Darkness { get; set; } = 1;

    /// <summary>The cross in the corner.</summary>
    public Node Close { get; private set; } = null!;

    /// <param name="root">The node that <see cref="SSRoot.Build{T}"/> made, or that of a view.</param>
    /// <param name="close">What the cross does; without it there is none.</param>
    public static Dialog Build(Node root, Words title = default, Action? close = null)
    {
        var isScene = root.Get<SSRoot>() != null;
        var box = isScene ? new Node("Canvas", root).Add<Canvas>().Node.AddBox("Dialog").Fill() : root.Box().Fill();
        return box.Node.Add<Dialog>(dialog =>
        {
            if (isScene)
            {
                // It moves with the card's node, and reaches beyond the screen.
                dialog.dim = box.AddBox("Dim").Fill().AddArt("ui/dim");
                dialog.dim.IsTarget = true;
                box.With<SSAnimation>(static motion => (motion.m_ShowClip, motion.m_HideClip) = (show, hide));
            }
            else if (root.Get<SVView>() is { } view)
            {
                (view.useAinmation, view.onShow, view.onHide) = (true, show, hide);
                view.animationController = root.GetOrAdd<MotionPlayer>();
            }
            dialog.Lay(box, title, close);
        });
    }

    /// <summary>Sets the text, and the title where one is given.</summary>
    public Dialog Say(Words message, Words? heading = null)
    {
        if (heading is { } other) SayTitle(other);
        said.Say(message);
        text.Node.IsOn = !message.IsEmpty;
        text.Height = Math.Min(said.PreferredHeight(Inner), 900);
        Balance(said, 0);
        return this;
    }

    /// <summary>Adds an answer to the row, the one that stays last. Its words name what it does.</summary>
    public ActionButton Answer(Words words, Action clicked, ButtonLook look = ButtonLook.Quiet, string name = "Answer")
    {
        answers ??= Content.Above!.AddColumns(KidMode.HeightOf(ActionButton.Height) + AboveAnswers, AnswerGap, "Answers");
        answers.Get<HorizontalLayout>()!.Padding = new Border(0, 0, 0, AboveAnswers);
        return answers.AddPart<ActionButton>(name).Show(words, look).OnClick(clicked);
    }

    /// <summary>Many rows that scroll, in all the room that title and answers leave on the highest card.</summary>
    public RecyclingList AddList()
    {
        var rows = Content.AddBox("List");
        rows.Height = Highest - 2 * Space.InPanel - TitleHeight - 2 * Space.InCard - KidMode.HeightOf(ActionButton.Height) - AboveAnswers;
        return rows.With<RecyclingList>(static list => list.Spacing = new Vector2(Space.BetweenRows));
    }

    /// <summary>A large square picture, such as the cover of what the card is about.</summary>
    public Image AddCover(float side = 320)
    {
        var room = Content.AddBox("Picture");
        room.Height = side + Space.InCard;
        return room.AddBox("Cover").PlaceMiddle(Anchor.Middle, 0, 0, side, side).AddCover(null);
    }

    /// <summary>A way back within the card, in the corner across from the cross.</summary>
    public Node AddBack(Action back) => AddCorner("Back", "back", Anchor.TopLeft, 66, back);

    /// <summary>What a tap beside a scene's card does.</summary>
    public Dialog Outside(Action tapped)
    {
        if (dim?.Box.Tappable(tapped) is { } area) (area.GivesWay, area.Sound) = (false, "");
        return this;
    }

    /// <summary>Moves the answer that keeps the player in the game to the end, where the thumb finds it.</summary>
    public static void PutLast(ActionButton staying) => staying.Node.SiblingIndex = staying.Node.Parent!.Children.Count - 1;

    private void Lay(Box box, Words heading, Action? close)
    {
        group = box.AddBox("Group").Fill().With<Group>();
        Card = group.Node.AddBox("Card").PlaceMiddle(Anchor.Middle, 0, 0, Width, 600).Card();
        Card.With<VerticalLayout>(static lines => (lines.Width, lines.Padding) = (LayoutSize.Fill, new Border(Space.InPanel, Space.InPanel, Space.InPanel, Space.InPanel)));
        Card.With<FitToContent>();
        foreach (var ground in Card.Node.Children) ground.Add<LayoutItem>(static item => item.Ignored = true);

        var stack = Card.AddStack(Space.InCard);
        stack.Width = Inner;
        head = stack.AddBox("Title");
        title = head.AddBox("Words").Fill().AddWords("", TypeScale.Title.Centred());
        text = stack.AddBox("Text");
        said = text.AddBox("Said").Fill().AddWords("", TypeScale.Text.Centred(), Palette.QuietText);
        text.Node.IsOn = false;
        Content = stack.AddStack(Space.BetweenRows, "Content");

        Close = AddCorner("Close", "close", Anchor.TopRight, -66, () => close?.Invoke());
        Close.IsOn = close != null;
        SayTitle(heading);
    }

    /// <summary>One that is too long for a line goes on below, beside what stands in the corners.</summary>
    private void SayTitle(Words heading)
    {
        title.Say(heading);
        head.Node.IsOn = !heading.IsEmpty;
        head.Height = Math.Max(TitleHeight, title.PreferredHeight(Inner - 2 * BesideCorners));
        Balance(title, BesideCorners);
    }

    private Node AddCorner(string name, string icon, Vector2 corner, float x, Action clicked)
    {
        var disc = Card.AddBox(name).PlaceMiddle(corner, x, -66, 88, 88);
        disc.With<LayoutItem>(static item => item.Ignored = true);
        disc.AddRoundButton(icon, clicked);
        return disc.Node;
    }

    /// <summary>Lines of about one length read better than a long one with a word or two below it.</summary>
    private static void Balance(Label label, float inset)
    {
        var height = label.PreferredHeight(Inner - 2 * inset);
        while (inset < Width / 6 && label.PreferredHeight(Inner - 2 * (inset + 16)) <= height) inset += 16;
        label.Box.Fill(inset, 0, inset, 0);
    }

    private void Pose(float at)
    {
        var part = Ease.OutCubic.At(at);
        group.Alpha = part;
        // A second tap on a card that closes is not to hit the one that comes back in its place.
        group.BlocksPresses = at >= 1;
        Card.Node.LocalScale = new Vector2(float.Lerp(Motions.SmallestScale, 1, part));
        if (dim != null) dim.Alpha = Darkness * Math.Min(1, at * Motions.EnterSeconds / DimSeconds);
    }
}
