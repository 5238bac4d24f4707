using Stage.Nodes;
using Stage.Ui;

namespace Game.Core;

/// <summary>Keeps the text of its label short: to a number of letters, or to what the box has room for. Dots mark the cut.</summary>
public sealed class TextZel : Component
{
    private const string dots = "...";
    private string whole = "";
    private Label? label;

    /// <summary>The most letters that show, the dots included; up to 3 for no limit.</summary>
    public int limitChar;

    /// <summary>Cuts a text that is larger than the box.</summary>
    public bool enableEllipsis;

    public string Text
    {
        get => whole;
        set
        {
            whole = value ?? "";
            Show();
        }
    }

    private Label Label => label ??= Node.GetOrAdd<Label>();

    protected override void Created()
    {
        if (whole.Length == 0)
            whole = Label.Text;

        Show();
    }

    private void Show()
    {
        Label.Text = limitChar > dots.Length && whole.Length > limitChar ? Start(limitChar - dots.Length) + dots : whole;
        if (enableEllipsis)
            Label.Overflow = TextOverflow.Shorten;
    }

    /// <summary>An emoji takes two characters, and half of one cannot be shown.</summary>
    private string Start(int length) => whole[..(char.IsHighSurrogate(whole[length - 1]) ? length - 1 : length)];
}
