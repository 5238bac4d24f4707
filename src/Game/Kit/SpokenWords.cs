using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Kit;

/// <summary>Keeps a label, or the invitation of a text field, in the player's language, read from the side that the language begins at.</summary>
public sealed class SpokenWords : Component
{
    private Words words;
    private TextAlign? start;
    private string? said;

    public void Say(Words spoken)
    {
        (words, said) = (spoken, null);
        Speak();
    }

    protected override void Enabled()
    {
        Localization.Changed += Speak;
        Speak();
    }

    protected override void Disabled() => Localization.Changed -= Speak;

    private void Speak()
    {
        if (Get<TextField>() is { } field)
        {
            field.Placeholder = words.ToString();
            return;
        }
        // Whoever wrote something else on the label since then keeps it.
        if (Get<Label>() is not { } label || (said != null && label.Text != said)) return;
        start ??= label.Style.Align;
        var align = start == TextAlign.Left && Words.RunRightToLeft ? TextAlign.Right : start.Value;
        if (label.Style.Align != align || label.Style.Rich != words.IsMarked)
            label.Style = label.Style with { Align = align, Rich = words.IsMarked };
        label.Text = said = words.ToString();
    }
}
