using System.Numerics;
using Stage.Drawing;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Where the player writes a name or a passphrase.</summary>
public sealed class EntryField : Part
{
    private TextField entry = null!;

    public string Text
    {
        get => entry.Text.Trim();
        set => entry.SetQuietly(value);
    }

    /// <summary>Exactly as it was typed, for codes.</summary>
    public string Typed => entry.Text;

    protected internal override Vector2 NaturalSize => new(1000, 104);

    protected internal override void Lay()
    {
        Box.AddArt("ui/field").IsTarget = true;
        entry = Box.With<TextField>(static text => (text.Style, text.Colour, text.PlaceholderColour, text.Padding) =
            (TypeScale.Text with { Wrap = false, Rich = false }, Palette.Text, Palette.QuietText, new Border(40, 12, 40, 12)));
    }

    /// <param name="invitation">Seen while it is empty.</param>
    /// <param name="isSecret">Shows dots for letters.</param>
    public EntryField Show(Words invitation, int longest, bool isSecret = false)
    {
        entry.Invite(invitation);
        entry.MaxLength = longest;
        entry.Input = isSecret ? TextInput.Password : TextInput.Line;
        return this;
    }

    /// <summary>Takes what is typed, without a tap on it first.</summary>
    public void Focus() => entry.Focus();

    /// <summary>What Enter does.</summary>
    public EntryField OnSubmit(Action action)
    {
        entry.Submitted += _ => action();
        return this;
    }

    /// <summary>Takes several lines.</summary>
    public EntryField High(float height)
    {
        Box.Height = height;
        entry.Input = TextInput.Lines;
        entry.Style = entry.Style with { Wrap = true, Rise = TextRise.Top };
        entry.Padding = new Border(40, 32, 40, 32);
        return this;
    }
}
