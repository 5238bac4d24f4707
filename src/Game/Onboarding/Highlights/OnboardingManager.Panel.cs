/*
 * Lays out and drives the overlay on which the queue shows one highlight at a time. Lay builds it
 * switched off; Show fills it from a Highlight, waits for the end of the frame and then places the
 * words. It closes by a tap on the target, on the dimmed ground or on the exit button, and each
 * way ends in Hide. The queue holds its next step while the panel is on, so nothing further is
 * shown until Hide has run.
 */
using System.Collections;
using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Routines;
using Stage.Ui;

namespace Game.Onboarding;

// The dimmed screen with its hole, and the words beside the hole.
public sealed partial class OnboardingManager
{
    private const int Order = 985;
    private const float TooltipOffset = 28, WidestText = 640, TextMargin = 36;

    /// <summary>Takes all taps while a highlight is about to come.</summary>
    private Box blocker = null!;
    private Box panel = null!, tooltip = null!, exitBtn = null!;
    private Spotlight dim = null!;
    private Label tooltipText = null!;
    private Group tooltipCG = null!;
    private Highlight? shown;

    /// <summary>A tap in the hole: the button there was pressed by it as well.</summary>
    public void Highlight_OnClick()
    {
        // Hide empties the field, so the highlight is kept first. The callback then finds the
        // panel closed already.
        var highlight = shown;
        Hide();
        if (highlight is { dontNotifyHighlightCallback: false }) highlight.onHighlightClick?.Invoke();
    }

    public void Panel_OnClick()
    {
        if (shown is not { lockBackgroundTouch: true }) Hide();
    }

    public void ButtonExit_OnClick()
    {
        // ClearAll leaves a highlight that is on the screen where it is, so Hide has to follow.
        ClearAll();
        Hide();
    }

    protected override void Enabled() => Tappable.AnyTapped += OnTapped;

    protected override void Disabled() => Tappable.AnyTapped -= OnTapped;

    private void Lay()
    {
        var canvas = Node.Add<Canvas>(static it => it.Order = Order).Node;
        blocker = canvas.AddBox("Blocker").Fill();
        blocker.AddPlain(Tint.Clear).IsTarget = true;
        panel = canvas.AddBox("Panel").Fill();
        dim = panel.AddBox("Dim").Fill().With<Spotlight>(static spot => (spot.Margin, spot.Colour) = (0, Palette.Night.WithAlpha(0.8f)));
        dim.Node.Add<TapCatcher>(it => it.Tapped = Panel_OnClick);
        tooltip = panel.AddBox("Tooltip");
        tooltip.AddArt("ui/tooltip-body");
        tooltipCG = tooltip.Node.Add<Group>(static group => group.BlocksPresses = false);
        tooltipText = tooltip.AddBox("Text").Fill(TextMargin, 24, TextMargin, 24).AddWords("", TypeScale.Text.Centred(), Palette.Panel);
        exitBtn = panel.AddBox("Exit").PlaceMiddle(Anchor.TopRight, -96, -96, 96, 96);
        exitBtn.AddRoundButton("close", ButtonExit_OnClick);
        blocker.Node.IsOn = panel.Node.IsOn = exitBtn.Node.IsOn = false;
    }

    private IEnumerator Show(Highlight highlight)
    {
        highlight.onShow?.Invoke();
        shown = highlight;
        dim.Target = highlight.rect;
        // The margin is half the height that the scale adds: 1.5 on a height of 100 gives 25, and
        // the default of 1 gives none.
        dim.Margin = (highlight.unmaskScale - 1) * highlight.rect.Height / 2;
        exitBtn.Node.IsOn = highlight.haveExit;
        tooltipCG.Alpha = 0;
        panel.Node.IsOn = true;
        tooltipText.Style = TypeScale.Text.Centred() with { Size = highlight.fontSize };
        tooltipText.Say(highlight.text);
        // Words that would take 300 get 300 + 72 + 4 = 376. From 564 on the tooltip stays at 640,
        // and its height is measured for words 568 wide.
        var width = Math.Min(WidestText, tooltipText.PreferredSize.X + 2 * TextMargin + 4);
        tooltip.Size = new Vector2(width, tooltipText.PreferredHeight(width - 2 * TextMargin) + 52);
        // The words are transparent during this wait, so they are not seen at the place of the
        // highlight before.
        yield return Wait.EndOfFrame;
        PlaceTooltip(highlight);
        tooltipCG.Alpha = 1;
    }

    /// <summary>Beside the target on the sides that were asked for, and never over the screen's edge.</summary>
    private void PlaceTooltip(Highlight highlight)
    {
        // Counted from the panel's lower left corner, as the anchor at the end of the method is.
        var seen = panel.AreaOf(highlight.targetTooltip ?? highlight.rect).Moved(-panel.Area.Min);
        // From middle to middle: a tooltip 120 high above a target 80 high moves up by 28 + 60 +
        // 40 = 128.
        var away = new Vector2(TooltipOffset) + tooltip.Size / 2 + seen.Size / 2;
        var middle = seen.Center;
        if (highlight.pos.HasFlag(TOOLTIPPOS.LEFT)) middle.X -= away.X;
        if (highlight.pos.HasFlag(TOOLTIPPOS.RIGHT)) middle.X += away.X;
        if (highlight.pos.HasFlag(TOOLTIPPOS.TOP)) middle.Y += away.Y;
        if (highlight.pos.HasFlag(TOOLTIPPOS.BOTTOM)) middle.Y -= away.Y;
        var half = tooltip.Size / 2;
        // Max keeps the upper bound from falling below the lower one when the tooltip is larger
        // than the panel.
        middle = Vector2.Clamp(middle, half, Vector2.Max(half, panel.Area.Size - half));
        tooltip.PlaceMiddle(Anchor.BottomLeft, middle.X, middle.Y, tooltip.Width, tooltip.Height);
    }

    /// <summary>
    /// Taps on other controls are reported here too, so only one within the target's node counts.
    /// </summary>
    private void OnTapped(Tappable tapped)
    {
        if (panel.Node.IsOn && shown != null && tapped.Node.IsWithin(shown.rect.Node)) Highlight_OnClick();
    }

    private void Hide()
    {
        panel.Node.IsOn = false;
        shown = null;
    }
}
