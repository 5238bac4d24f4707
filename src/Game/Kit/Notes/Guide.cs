using System.Numerics;
using Stage.Nodes;
using Stage.Tweens;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Shows the player one thing to tap: all else is dimmed, a few words say why, and a hand taps. The tap itself goes on. Or it only gives a hint.</summary>
public sealed class Guide : Component
{
    private const float Margin = 24, WidestText = 640, Gap = 36;

    /// <summary>How far the hand lies below its fingertip.</summary>
    private const float HandHeight = 290;
    private const int Order = 980;
    private const float HintSeconds = 6;

    private Box target = null!;
    private Box tip = null!, point = null!;
    private Box? other;
    private float roomForOther;
    private bool isBelow;

    /// <summary>None for a hint.</summary>
    private Box? hand;
    private Label text = null!;
    private Action? done;

    /// <param name="target">What may be tapped now; it keeps its place on its screen.</param>
    /// <param name="done">After the tap, once the target has done its own work.</param>
    public static Guide Show(Box target, Words words, Action? done = null)
    {
        var canvas = SceneTree.KeptScene.Add("Guide").Add<Canvas>(static it => it.Order = Order);
        return canvas.Node.Add<Guide>(guide =>
        {
            (guide.target, guide.done) = (target, done);
            canvas.Node.AddBox("Dim").Fill().With<Spotlight>(spot => (spot.Target, spot.Margin, spot.Colour) = (target, Margin, Palette.Night.WithAlpha(0.8f)));
            guide.hand = canvas.Node.AddBox("Hand").PlaceMiddle(Anchor.BottomLeft, 0, 0, 10, 10);
            TappingHand.Build(guide.hand);
            guide.Lay(canvas.Node, words);
            guide.hand.Node.SiblingIndex = canvas.Node.Children.Count - 1;
        });
    }

    /// <summary>A few words beside something new. They are in nobody's way, and leave with the next tap.</summary>
    /// <param name="done">After that tap, when it was on the target.</param>
    /// <param name="isBelow">What stands above the target is needed, too.</param>
    public static Guide Hint(Box target, Words words, Action? done = null, bool isBelow = false)
    {
        var canvas = SceneTree.KeptScene.Add("Hint").Add<Canvas>(static it => it.Order = Order);
        canvas.Node.Add<Group>(static group => (group.Alpha, group.BlocksPresses) = (0, false)).FadeTo(1, Motions.EnterSeconds).RealTime();
        return canvas.Node.Add<Guide>(guide =>
        {
            (guide.target, guide.done, guide.isBelow) = (target, done, isBelow);
            guide.Lay(canvas.Node, words);
            Tween.Call(HintSeconds, guide.Close, guide).RealTime();
        });
    }

    /// <summary>Adds another way to go on than the target.</summary>
    public void Offer(Words words, Action taken)
    {
        other = tip.AddPart<ActionButton>("Other").Show(words, ButtonLook.Primary).OnClick(taken).Box.FillBottom(ActionButton.Height, 24, 36, 36);
        other.Enter();
        Tween.Number(0, ActionButton.Height + 20, Motions.EnterSeconds, room => roomForOther = room, this).RealTime();
    }

    public void Close()
    {
        if (Node.IsDestroyed) return;
        Node.Destroy();
    }

    protected override void Enabled() => Tappable.AnyTapped += OnTapped;

    protected override void Disabled() => Tappable.AnyTapped -= OnTapped;

    protected override void LateUpdate()
    {
        if (target.IsDestroyed || !target.Node.IsVisible) Close();
        else Place();
    }

    private void Lay(Node top, Words words)
    {
        tip = top.AddBox("Tip");
        tip.AddArt("ui/tooltip-body");
        text = tip.AddBox("Text").Fill(36, 24, 36, 24).AddWords(words, TypeScale.Text.Centred(), Palette.Panel);
        point = top.AddBox("Point");
        point.AddArt("ui/tooltip-tip");
        Place();
    }

    /// <summary>The words stand above the target, or below it and the hand where there is no room.</summary>
    private void Place()
    {
        var page = tip.Above!;
        var seen = page.AreaOf(target).Moved(-page.Area.Min);
        var middle = seen.Center;
        var width = Math.Min(WidestText, text.PreferredSize.X + 76);
        var height = text.PreferredHeight(width - 72) + 52 + roomForOther;
        var isAbove = !isBelow && seen.Top + Margin + Gap + height + Space.Page < page.Height;
        var x = Math.Clamp(middle.X, width / 2 + Space.Page, page.Width - width / 2 - Space.Page);
        var y = isAbove ? seen.Top + Margin + Gap + height / 2 : Math.Min(seen.Bottom - Margin - Gap, hand == null ? seen.Bottom : middle.Y - HandHeight) - height / 2;
        tip.PlaceMiddle(Anchor.BottomLeft, x, y, width, height);
        point.PlaceMiddle(Anchor.BottomLeft, middle.X, isAbove ? y - height / 2 - 12 : y + height / 2 + 12, 48, 32);
        point.Node.LocalScale = new Vector2(1, isAbove ? 1 : -1);
        hand?.Position = middle;
        if (other != null) text.Box.Fill(36, 24 + roomForOther, 36, 24);
    }

    private void OnTapped(Tappable tapped)
    {
        var isMeant = tapped.Node.IsWithin(target.Node);
        if (isMeant || hand == null) Close();
        if (isMeant) done?.Invoke();
    }
}
