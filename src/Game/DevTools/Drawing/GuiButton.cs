/*
 * Holds one tap from the moment Happen notes it until the next pass takes it, and keeps the
 * caption last shown so that Gui.Button can compare it with the new one before Show replaces it.
 */
using Game.Kit;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>A button; lit, it shows what is chosen.</summary>
internal sealed class GuiButton : GuiControl
{
    private Image face = null!;
    private Label label = null!;
    private Button button = null!;

    public string Text => label.Text;

    public void Show(string text, bool isLit, bool isOpen)
    {
        label.Text = text;
        face.Colour = isLit ? Palette.Violet : Palette.PanelLight;
        button.Interactable = isOpen;
    }

    protected override void Build()
    {
        face = Box.AddPlain(Palette.PanelLight, Radius);
        label = Box.AddBox("Text").Fill(8, 0, 8, 0).AddLabel("", TypeScale.Small.Centred().Bold() with { SmallestSize = 24, Rich = false });
        button = Box.Tappable(Happen);
    }
}
