/*
 * Keeps a text field and the last thing done in it between two passes. Handlers in Build note
 * typing, Enter and the arrow keys through Type, which asks for a pass; in that pass Gui.Field
 * calls TakeTyping, reads Text where something happened, and then calls Show with the text the
 * panel holds.
 */
using Game.Kit;
using Stage.Drawing;
using Stage.Platform;
using Stage.Ui;

namespace Game.DevTools;

/// <summary>A text to write in. Enter keeps the caret there, for the next line.</summary>
internal sealed class GuiField : GuiControl
{
    private const float LineHeight = 42;

    private TextField entry = null!;
    private GuiTyping typing;
    private bool keepsFocus;

    public string Text => entry.Text;

    public void Show(string text, string invitation, int lines, bool isOpen, bool takesFocus)
    {
        entry.Placeholder = invitation;
        entry.Interactable = isOpen;
        // Goes one way: a field that has become one of several lines stays so. Three lines make it
        // 3 * 42 + 2 * 20 = 166 high.
        if (lines > 1 && entry.Input != TextInput.Lines)
        {
            Box.Height = lines * LineHeight + 2 * Inset;
            (entry.Input, entry.Padding) = (TextInput.Lines, new Border(Inset, Inset, Inset, Inset));
            entry.Style = entry.Style with { Wrap = true, Rise = TextRise.Top };
        }
        // Text that already matches is left alone, so the caret stays where somebody is writing.
        // Text that the panel changed puts the caret at its end.
        if (entry.Text != text)
        {
            entry.SetQuietly(text);
            entry.Select(text.Length, text.Length);
        }
        if (keepsFocus || takesFocus) entry.Focus();
        keepsFocus = false;
    }

    /// <summary>
    /// Resetting the kind matters, because Type lets nothing replace Submitted until it is taken.
    /// </summary>
    public GuiTyping TakeTyping()
    {
        var taken = TakeEvent() ? typing : GuiTyping.None;
        typing = GuiTyping.None;
        return taken;
    }

    protected override void Build()
    {
        Box.AddPlain(Palette.Night, Radius).IsTarget = true;
        Box.With<Mask>(static mask => mask.Radius = Radius);
        entry = Box.With<TextField>(static text => (text.Style, text.Colour, text.PlaceholderColour, text.Padding) =
            (TypeScale.Small with { Wrap = false, Rich = false }, Palette.Text, Palette.QuietText, new Border(Inset, 8, Inset, 8)));
        entry.Changed += _ => Type(GuiTyping.Changed);
        entry.Submitted += _ =>
        {
            keepsFocus = true;
            Type(GuiTyping.Submitted);
        };
        entry.KeyFilter = key =>
        {
            // With several lines, the arrows are left to the field itself.
            if (entry.Input == TextInput.Lines || key.Phase is not (KeyPhase.Down or KeyPhase.Repeat) || key.Key is not (Stage.Platform.Key.Up or Stage.Platform.Key.Down)) return false;
            Type(key.Key == Stage.Platform.Key.Up ? GuiTyping.Earlier : GuiTyping.Later);
            return true;
        };
    }

    private void Type(GuiTyping what)
    {
        // A letter and Enter may come in one frame.
        typing = typing == GuiTyping.Submitted ? typing : what;
        Happen();
    }
}
