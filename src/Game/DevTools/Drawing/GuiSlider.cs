/*
 * Shows a value the panel owns and reports each move through Happen, after which Gui.Slider rounds
 * it to two decimals and passes it back to Show.
 */
using Game.Kit;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>A number between two ends, with its name and value above the track.</summary>
internal sealed class GuiSlider : GuiControl
{
    private const float TrackHeight = 12, KnobSize = 56;

    private Label label = null!;
    private Slider slider = null!;

    public float Value => slider.Value;

    public void Show(string name, float value, float min, float max)
    {
        (slider.Min, slider.Max) = (min, max);
        // The ends are set first, so that the value is placed between the new ones.
        slider.SetQuietly(value);
        label.Text = $"{name}: {value}";
    }

    protected override void Build()
    {
        Box.Height = 120;
        Box.AddPlain(Palette.Panel, Radius);
        label = Box.AddBox("Text").FillTop(48, 8, Inset, Inset).AddLabel("", TypeScale.Small);
        // Each side keeps 20 + 56 / 2 = 48 free, room for half the knob beyond the end of the
        // track.
        var track = Box.AddBox("Track").FillBottom(KnobSize, 6, Inset + KnobSize / 2, Inset + KnobSize / 2);
        // Lifted by (56 - 12) / 2 = 22, the thin line runs through the middle of the track.
        var line = track.AddBox("Line").FillBottom(TrackHeight, (KnobSize - TrackHeight) / 2);
        line.AddPlain(Palette.Night, TrackHeight / 2);
        track.With<Image>(static area => area.Colour = Stage.Drawing.Tint.Clear);
        slider = track.With<Slider>();
        var filled = line.AddBox("Filled").Fill();
        filled.AddPlain(Palette.Aqua, TrackHeight / 2);
        var knob = track.AddBox("Knob").PlaceMiddle(Anchor.Left, 0, 0, KnobSize, KnobSize);
        knob.AddArt("ui/knob");
        (slider.Filled, slider.Handle) = (filled, knob);
        slider.Changed += _ => Happen();
    }
}
