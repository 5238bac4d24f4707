/*
 * Mirrors a flag the panel owns: Show brings the switch in line with it, and a change made here
 * waits as an event until Gui.Toggle copies Value back.
 */
using Game.Kit;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>Something that is on or off.</summary>
internal sealed class GuiSwitch : GuiControl
{
    private Label label = null!;
    private Switch toggle = null!;

    public bool Value => toggle.Toggle.Value;

    public void Show(string text, bool isOn, bool isOpen)
    {
        label.Text = text;
        toggle.Toggle.Interactable = isOpen;
        if (toggle.Toggle.Value != isOn) toggle.Show(isOn);
    }

    protected override void Build()
    {
        Box.AddPlain(Palette.Panel, Radius);
        label = Box.AddBox("Text").Fill(Inset, 0, 160, 0).AddLabel("", TypeScale.Small with { SmallestSize = 24 });
        toggle = Box.AddPart<Switch>().At(Anchor.Right, -Inset - 60, 0);
        toggle.Toggle.OnChange(_ => Happen());
        // A tap on the row goes through the switch, so it is reported by the same OnChange.
        Box.Tappable(() => toggle.Toggle.Tap());
    }
}
