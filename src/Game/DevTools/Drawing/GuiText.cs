using Game.Kit;
using Stage.Drawing;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>A text over as many lines as it takes.</summary>
internal sealed class GuiText : GuiControl
{
    private Label label = null!;

    public void Show(string text, TextStyle style, Tint colour) => (label.Text, label.Style, label.Colour) = (text, style, colour);

    protected override void Build()
    {
        label = Box.AddLabel("", TypeScale.Small);
        Box.With<FitToContent>();
    }
}
