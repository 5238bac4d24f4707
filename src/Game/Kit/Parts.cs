using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>The pieces from which templates are put together, so that they look alike everywhere.</summary>
public static class Parts
{
    public const float CardRadius = Palette.Radius * 1.5f;

    /// <summary>The raised card of a pop-up.</summary>
    public static Box Card(this Box box)
    {
        box.With<Image>(image => (image.Colour, image.Radius) = (Palette.Panel, CardRadius));
        return box;
    }

    public static Label AddLabel(this Box box, string text, TextStyle style, Tint? colour = null) =>
        box.Node.Add<Label>(label => (label.Text, label.Style, label.Colour) = (text, style, colour ?? Palette.Text));

    /// <summary>Fills the box with a button of one colour and a text.</summary>
    public static Button AddButton(this Box box, string text, Tint colour, Action clicked)
    {
        box.With<Image>(image => (image.Colour, image.Radius) = (colour, Palette.Radius));
        box.AddBox("Text").Fill(16).AddLabel(text, TypeScale.Button with { SmallestSize = 22 });
        return box.Node.Add<Button>().OnClick(clicked);
    }

    /// <summary>A small round button with one sign in it.</summary>
    public static Button AddRoundButton(this Box box, string sign, Action clicked)
    {
        box.With<Image>(image => (image.Colour, image.Radius) = (Palette.PanelLight, Math.Min(box.Width, box.Height) / 2));
        box.AddBox("Text").Fill().AddLabel(sign, TypeScale.Title with { Align = TextAlign.Center });
        return box.Node.Add<Button>(button => button.Reach = 16).OnClick(clicked);
    }
}
