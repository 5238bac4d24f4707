using System.Numerics;
using Game.Kit;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Sound;
using Stage.Ui;

namespace Game.Gameplay.Scene;

public sealed partial class SyncMusicPopup
{
    /// <summary>The bar is a second long. Before it there is room for the dot to come, and behind it for the rest of the beat.</summary>
    private const float BarWidth = 520, FirstX = -SyncBeat.BellAt * BarWidth, LastX = (SyncBeat.Length - SyncBeat.BellAt) * BarWidth;

    private static readonly TextStyle centred = TypeScale.Text with { Align = TextAlign.Center, SmallestSize = TypeScale.Smallest };

    [Template("StateView/Popups/SyncMusicPopup")]
    private static void Build(Node node) => node.Add<SyncMusicPopup>(popup => popup.Lay());

    private void Lay()
    {
        audioSource = Node.Add<AudioSource>(source => (source.Clip, source.IsLooping) = (SyncBeat.Clip, true));
        var dialog = Dialog.Build(Node, "Sync.Title", ClosePopup);
        dialog.Say("Sync.Help");
        LayPad(Line(470).AddBox("Pad").PlaceMiddle(Anchor.Middle, 0, 0, 380, 380));
        LayBar(Line(130).AddBox("Bar").PlaceMiddle(Anchor.Middle, (BarWidth - LastX - FirstX) / 2, -20, BarWidth, 24));
        LayValue(Line(150).AddBox("Value").PlaceMiddle(Anchor.Middle, 0, 10, 620, 112));

        var hide = Line(96).AddBox("Hide").PlaceMiddle(Anchor.Middle, 0, 0, 620, 96);
        var (off, on) = (hide.AddBox("Off"), hide.AddBox("On"));
        foreach (var (tick, art) in ((Box, string)[])[(off, "ui/check-off"), (on, "ui/check-on")]) tick.PlaceMiddle(Anchor.Left, 66, 0, 64, 64).AddArt(art);
        hide.AddBox("Text").Fill(120, 0, 0, 0).AddLine("Sync.Hide", TypeScale.Text);
        hideToggle = hide.With<Toggle>(toggle => (toggle.OffMark, toggle.OnMark) = (off.Node, on.Node)).OnChange(OnChangeHideToggle);

        resetBtn = dialog.Answer("Sync.Reset", ButtonReset_OnClick, name: "Reset").Box;
        doneBtn = dialog.Answer("Sync.Done", ButtonDone_OnClick, ButtonLook.Primary, "Done").Box;
        FitTo((float)Screen.Width / Screen.Height);
        LayQuestion(dialog.Box().AddBox("Question").Fill());

        Box Line(float height)
        {
            var line = dialog.Content.AddBox("Line");
            line.Height = height;
            return line;
        }
    }

    /// <summary>On wide screens both buttons are smaller.</summary>
    private void FitTo(float shape)
    {
        if (shape <= WideScreen) return;
        foreach (var button in (Box[])[resetBtn, doneBtn]) button.Node.LocalScale = new Vector2(0.85f);
    }

    private void LayPad(Box pad)
    {
        pad.AddBox("Light").Fill(-130).AddArt("fx/glow", Palette.Rose.WithAlpha(0.35f));
        pad.AddBox("Ring").Fill(-26).AddArt("ui/ring", Palette.Rose.WithAlpha(0.4f));
        pad.AddArt("ui/avatar-mask", Palette.Rose).IsTarget = true;
        pad.AddBox("Shine").PlaceMiddle(Anchor.Middle, 0, 60, 380, 280).AddArt("fx/glow", Tint.FromRgb(0xFFC2D8, 0.75f));
        pad.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, 34, 150, 150).AddArt("icons/bell");
        pad.AddBox("Text").PlaceMiddle(Anchor.Middle, 0, -90, 300, 60).AddLabel(Localization.Get("Sync.Tap"), centred with { Weight = FontWeight.Bold, Wrap = false });
        pad.Node.Add<SyncPad>().Struck += OnClickPinkGround;
    }

    private void LayBar(Box bar)
    {
        // The way of the dot, beyond both ends of the bar.
        bar.AddBox("Way").Fill(FirstX, 9, BarWidth - LastX, 9).With<Image>(way => (way.Colour, way.Radius, way.IsTarget) = (Palette.PanelLight, 3, false));
        bar.AddBox("Track").Fill().AddArt("ui/progress");
        var filled = bar.AddBox("Filled").Fill();
        filled.AddArt("ui/progress-fill");
        bar.AddBox("Bell").PlaceMiddle(Anchor.Left, 0, 62, 52, 52).AddArt("icons/bell", Palette.QuietText);

        var knob = bar.AddBox("Knob").PlaceMiddle(Anchor.Left, 0, 0, 60, 60);
        knob.AddArt("ui/knob");
        scrollbar = bar.Node.Add<Slider>(slider => (slider.Filled, slider.Handle, slider.Reach) = (filled, knob, 30)).OnChange(OnScrollbarChange);

        (leftPos, startPos, rightPos) = (Point("Left", FirstX), Point("Start", FirstX), Point("Right", LastX));
        yellowLine = Point("Marker", 0);
        yellowLineImg = yellowLine.AddBox("Line").PlaceMiddle(Anchor.Middle, 0, 0, 10, 92).With<Image>(line =>
            (line.Colour, line.Radius, line.IsTarget) = (Palette.Gold.WithAlpha(0), 5, false));
        runningPoint = Point("Dot", FirstX);
        runningImg = runningPoint.AddBox("Picture").PlaceMiddle(Anchor.Middle, 0, 0, 40, 40).AddArt("ui/avatar-mask", Palette.Rose);

        Box Point(string name, float x) => bar.AddBox(name).PlaceMiddle(Anchor.Left, x, 0, 10, 10);
    }

    private void LayValue(Box row)
    {
        AddHolding(row.AddBox("Minus").PlaceMiddle(Anchor.Left, 56, 0, 112, 112), "minus", OnDcrDown, OnDcrUp);
        AddHolding(row.AddBox("Plus").PlaceMiddle(Anchor.Right, -56, 0, 112, 112), "plus", OnIcrDown, OnIcrUp);
        syncTimeTxt = row.AddBox("Seconds").Fill(120, 0, 120, 0)
            .AddLabel("0.000", TypeScale.Headline with { Align = TextAlign.Center, EvenDigits = true, Wrap = false });
        row.AddBox("Unit").PlaceMiddle(Anchor.Bottom, 0, -20, 300, 40).AddLabel(Localization.Get("Sync.Seconds"), TypeScale.Small with { Align = TextAlign.Center }, Palette.QuietText);
    }

    private static void AddHolding(Box box, string icon, Action pressed, Action released)
    {
        box.AddArt("ui/disc").IsTarget = true;
        box.AddBox("Icon").PlaceMiddle(Anchor.Middle, 0, 2, 56, 56).AddArt($"icons/{icon}");
        var button = box.Node.Add<HoldButton>();
        button.Pressed += pressed;
        button.Released += released;
    }

    private void LayQuestion(Box cover)
    {
        confirmPopup = cover.Node;
        cover.AddBox("Dim").Fill().AddPlain(Palette.Night.WithAlpha(0.8f)).IsTarget = true;
        var question = Dialog.Build(cover.Node);
        question.Say("", "Sync.Question");
        question.Answer("Sync.No", NoChange, name: "No");
        question.Answer("Sync.Yes", YesChange, ButtonLook.Primary, "Yes");
        confirmPopup.IsOn = false;
    }
}
