using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>The card of a pop-up that tells or asks something: a title, a text and a row of answers. It is as high as its text needs.</summary>
public sealed class MessageCard : Component
{
    private const float Width = 880;
    private const float Side = 64;
    private const float Top = 64;
    private const float TitleHeight = 64;
    private const float TitleGap = 28;
    private const float AnswerHeight = 112;
    private const float AnswerGap = 60;
    private const float LowestText = 96;

    /// <summary>Longer texts become smaller instead.</summary>
    private const float HighestText = 900;

    private Label title = null!;
    private Label text = null!;

    /// <summary>The cross in the corner.</summary>
    public Node Close { get; private set; } = null!;

    /// <summary>Makes a box a card in the middle of the screen.</summary>
    /// <param name="isRich">Whether tags in the text count.</param>
    public static MessageCard Build(Box box, Action close, bool isRich = true) => box.With<MessageCard>(card =>
    {
        box.PlaceMiddle(Anchor.Middle, 0, 0, Width, Width).Card();
        card.title = box.AddBox("Title").FillTop(TitleHeight, Top, 120, 120).AddLabel("", TypeScale.Title with { Align = TextAlign.Center, SmallestSize = 30 });
        card.text = box.AddBox("Content").AddLabel("", TypeScale.Text with { Align = TextAlign.Center, SmallestSize = 24, Rich = isRich }, Palette.QuietText);
        card.Close = box.AddBox("Close").PlaceMiddle(Anchor.TopRight, -62, -62, 76, 76).AddRoundButton("close", close).Node;
    }).Get<MessageCard>()!;

    public void Say(string? heading, string? message)
    {
        (title.Text, text.Text) = (heading ?? "", message ?? "");
        var above = title.Text.Length > 0 ? Top + TitleHeight + TitleGap : Top + TitleGap;
        var height = Math.Clamp(text.PreferredHeight(Width - 2 * Side), LowestText, HighestText);
        var below = AnswerGap + AnswerHeight + Side;
        this.Box().Extra = new Vector2(Width, above + height + below);

        // Lines of about one length read better than a long one with a word or two below it.
        var inset = Side;
        while (inset < Width / 4 && text.PreferredHeight(Width - 2 * (inset + Side / 4)) <= height)
            inset += Side / 4;
        text.Box.Fill(inset, below, inset, above);
    }

    /// <summary>An empty row for answers that show together.</summary>
    public Box AddRow(string name) => this.Box().AddBox(name).FillBottom(AnswerHeight, Side, Side, Side);

    /// <summary>Highlights the answer that most players want.</summary>
    public static void Favour(Box no, Box yes, bool isNo)
    {
        no.Node.Get<Image>()!.Sprite = Art.Sprite(isNo ? "ui/button-primary" : "ui/button-quiet");
        yes.Node.Get<Image>()!.Sprite = Art.Sprite(isNo ? "ui/button-quiet" : "ui/button-primary");
    }

    /// <summary>Gives two answers half the row each; one alone stands in its middle.</summary>
    public static void Share(Box? left, Box? right)
    {
        const float gap = 14;
        Place(left, right == null, 0, -gap);
        Place(right, left == null, 0.5f, gap);

        static void Place(Box? answer, bool isAlone, float from, float aside)
        {
            if (answer == null)
                return;
            answer.SetAnchors(new Vector2(isAlone ? 0.2f : from, 0), new Vector2(isAlone ? 0.8f : from + 0.5f, 1));
            answer.SetOffsets(new Vector2(isAlone ? 0 : Math.Max(aside, 0), 0), new Vector2(isAlone ? 0 : Math.Min(aside, 0), 0));
        }
    }
}
