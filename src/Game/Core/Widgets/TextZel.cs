using Stage.Drawing;
using Stage.Nodes;
using Stage.Ui;

namespace Game.Core;

/// <summary>Keeps the text of its label short: to a number of letters, or to what the box has room for. "..." marks the cut.</summary>
public sealed class TextZel : Component
{
    private const string dots = "...";
    private readonly TextLayout measure = new();
    private string whole = "";
    private float fittedWidth = -1;
    private Label? label;

    /// <summary>The most letters that show, the dots included; up to 3 for no limit.</summary>
    public int limitChar;

    /// <summary>Cuts a line that is wider than the box.</summary>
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

    protected override void LateUpdate()
    {
        if (enableEllipsis && fittedWidth != Label.Box.Width)
            Show();
    }

    protected override void Destroyed() => measure.Dispose();

    private void Show()
    {
        var text = limitChar > dots.Length && whole.Length > limitChar ? whole[..(limitChar - dots.Length)] + dots : whole;
        fittedWidth = Label.Box.Width;
        Label.Text = enableEllipsis && !Fits(text) ? Cut(text) : text;
    }

    private string Cut(string text)
    {
        int fits = 0, tooLong = text.Length;
        while (tooLong - fits > 1)
        {
            var middle = (fits + tooLong) / 2;
            if (Fits(Start(text, middle)))
                fits = middle;
            else
                tooLong = middle;
        }

        return Start(text, fits);
    }

    /// <summary>Never half of a letter that takes two places, such as an emoji.</summary>
    private static string Start(string text, int length) =>
        text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)].TrimEnd() + dots;

    private bool Fits(string text)
    {
        measure.Style = Label.Style;
        measure.Text = text;
        return measure.PreferredSize.X <= fittedWidth;
    }
}
