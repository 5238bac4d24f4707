using System.Numerics;
using Game.Config;
using Game.Kit;
using Stage.Storage;
using Stage.Ui;

namespace Game.Onboarding;

// Lanes as in a song, with the line to be dragged to its place.
public sealed partial class PerfectAreaSettingPopup
{
    private const string PositionKey = "PREF_PERFECT_LINE_POSITION", SliderKey = "PREF_PERFECT_LINE_SCROLLBAR_VALUE", HintKey = "PREF_PERFECT_AREA_SETTING_ONBOARDING_SHOWN";

    /// <summary>Parts of the screen's height, from where the game puts the line to where there is still time to see a tile come.</summary>
    private const float Lowest = 0.25f, Highest = 0.37f;

    private const int Lanes = 4;

    private Box perfectAreaArrangerRect = null!, onboardingTextTop = null!, onboardingTextBottom = null!;
    private Slider scrollbar = null!;

    public void ButtonSetPosition_OnClick()
    {
        PerfectAreaEventTracking.LogChangePerfectPosClick();
        InitPosition();
        perfectAreaArrangerRect.Node.IsOn = true;
        var wasShown = Preferences.GetInt(HintKey) == 1;
        var isShown = ABTestManager.Instance.abPerfectLineOptimization.alwaysShowOnboardingSetting || !wasShown;
        // The hint stands where the line is not.
        onboardingTextTop.Node.IsOn = isShown && scrollbar.Value <= 0.5f;
        onboardingTextBottom.Node.IsOn = isShown && scrollbar.Value > 0.5f;
        if (!wasShown) Preferences.SetInt(HintKey, 1);
    }

    public void InitPosition() => scrollbar.SetQuietly(Preferences.GetFloat(SliderKey, 0));

    public void OnScrollbarValueChanged()
    {
        onboardingTextTop.Node.IsOn = onboardingTextBottom.Node.IsOn = false;
        Preferences.SetFloat(PositionKey, float.Lerp(Lowest, Highest, scrollbar.Value));
        Preferences.SetFloat(SliderKey, scrollbar.Value);
    }

    public void ButtonDone_OnClick()
    {
        PerfectAreaEventTracking.LogChangePerfectPosDone();
        perfectAreaArrangerRect.Node.IsOn = false;
        Preferences.FlushAside();
    }

    private void LayArranger(Box panel)
    {
        perfectAreaArrangerRect = panel;
        panel.AddSky();
        for (var lane = 1; lane < Lanes; lane++)
        {
            var edge = panel.AddBox("Edge");
            edge.SetAnchors(new Vector2((float)lane / Lanes, 0), new Vector2((float)lane / Lanes, 1));
            edge.SetOffsets(new Vector2(-1, 0), new Vector2(1, 0));
            edge.AddPlain(Palette.Ice.WithAlpha(0.25f));
        }
        var track = panel.AddBox("Track");
        track.SetAnchors(new Vector2(0, Lowest), new Vector2(1, Highest));
        track.SetOffsets(Vector2.Zero, Vector2.Zero);
        track.AddPlain(Palette.Aqua.WithAlpha(0.1f)).IsTarget = true;
        var line = track.AddBox("Line").PlaceMiddle(Anchor.Bottom, 0, 0, 1080, 10);
        line.AddPlain(Palette.Aqua);
        line.AddBox("Knob").PlaceMiddle(Anchor.Middle, 0, 0, 120, 120).AddArt("ui/disc-primary");
        line.AddBox("Up").PlaceMiddle(Anchor.Middle, 0, 22, 44, 44).AddArt("icons/up");
        line.AddBox("Down").PlaceMiddle(Anchor.Middle, 0, -18, 44, 44).AddArt("icons/down");
        scrollbar = track.With<Slider>(slider => (slider.IsVertical, slider.Handle, slider.Reach) = (true, line, 80));
        scrollbar.OnChange(_ => OnScrollbarValueChanged());

        onboardingTextTop = AddHint(0.62f);
        onboardingTextBottom = AddHint(0.15f);
        panel.AddPart<ActionButton>("Done").Show("Settings.Done", ButtonLook.Primary).OnClick(ButtonDone_OnClick).At(Anchor.Top, 0, -220);

        Box AddHint(float height)
        {
            var hint = panel.AddBox("Hint").PlaceMiddle(new Vector2(0.5f, height), 0, 0, 860, 130);
            hint.AddArt("ui/chip");
            hint.AddBox("Text").Fill(40, 0, 40, 0).AddWords("Line.Drag", TypeScale.Text.Centred());
            return hint;
        }
    }
}
