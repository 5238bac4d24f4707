using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Gameplay.Scene;

/// <summary>What the cards that explain a tile are made of: a picture on a panel, its text below, and the way on.</summary>
internal static class LessonCard
{
    public const string Appear = "Appear";

    private static readonly Motion appear = new Motion(Appear)
        .Track(static (node, alpha) => node.GetOrAdd<Group>().Alpha = alpha, (0, 0), (0.2f, 1))
        .Track(static (node, scale) => node.LocalScale = new Vector2(scale), (0, 0.86f), (0.22f, 1.02f), (0.34f, 1));

    /// <summary>An empty panel in the middle that comes softly.</summary>
    public static Box AddPanelTo(Box place, string name, float height = 940)
    {
        var card = place.AddBox(name).PlaceMiddle(Anchor.Middle, 0, 60, 800, height).Card();
        card.Node.Add<MotionPlayer>(player => player.AddMotion(appear).OnTrigger(Appear, Appear).IsRealTime = true);
        return card;
    }

    public static Image AddPicture(Box card, string art) =>
        card.AddBox("Picture").Place(Anchor.Top, 0, -56, 688, 559).AddArt(art);

    public static Label AddTitle(Box card, string text = "") => card.AddBox("Title").FillTop(132, down: 640, left: 80, right: 80)
        .AddLabel(text, TypeScale.Title with { Align = TextAlign.Center, SmallestSize = 32 });

    /// <summary>A panel for words in front of the lanes: nothing of the tiles that pass behind it may shine through.</summary>
    public static Box AddWordPanel(Box place, string name, float y, float height)
    {
        var panel = place.AddBox(name).PlaceMiddle(Anchor.Middle, 0, y, 880, height);
        panel.AddArt("ui/round", Palette.NightBlue);
        panel.AddBox("Glass").Fill().AddArt("ui/panel");
        return panel;
    }

    /// <summary>Shown when the card may close; a tap anywhere does it.</summary>
    public static Node AddGotIt(Box place, float y)
    {
        var got = place.AddBox("Got it").PlaceMiddle(Anchor.Middle, 0, y, 420, 112);
        got.AddArt("ui/button-primary");
        got.AddBox("Text").Fill(28, 8, 28, 0).AddLabel(Localization.Get("Lesson.GotIt"),
            TypeScale.Button with { Size = 40, Weight = FontWeight.Bold, SmallestSize = TypeScale.Smallest });
        got.Node.IsOn = false;
        return got.Node;
    }

    /// <summary>Shows the button with a little spring.</summary>
    public static void ShowGotIt(Node got)
    {
        got.IsOn = true;
        got.LocalScale = new Vector2(0.7f);
        Tween.Stop(got);
        got.ScaleTo(1, 0.3f).Ease(Ease.OutBack).RealTime();
    }
}
