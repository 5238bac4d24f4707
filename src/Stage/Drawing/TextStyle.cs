namespace Stage.Drawing;

/// <summary>How a text looks. Make one for each kind of label and share it; <c>with</c> makes variants.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Default = new();

    /// <summary>The height of the letters' box, in the units that the text is drawn in.</summary>
    public float Size { get; init; } = 36;

    public FontWeight Weight { get; init; } = FontWeight.Regular;

    public TextAlign Align { get; init; } = TextAlign.Left;

    public TextRise Rise { get; init; } = TextRise.Top;

    /// <summary>Breaks lines that are wider than the area.</summary>
    public bool Wrap { get; init; } = true;

    /// <summary>Reads tags such as &lt;b&gt;, &lt;color=#ff8800&gt;, &lt;size=30&gt; and &lt;sprite name=coin&gt;. Off for what players type.</summary>
    public bool Rich { get; init; } = true;

    /// <summary>When above 0, a text too large for its area shrinks down to this size. <see cref="Size"/> is then the largest.</summary>
    public float SmallestSize { get; init; }

    /// <summary>The distance of two lines, as a factor of the font's own.</summary>
    public float LineSpacing { get; init; } = 1;

    /// <summary>Extra room between letters, as a part of <see cref="Size"/>.</summary>
    public float LetterSpacing { get; init; }

    /// <summary>Gives all digits the same width, so that a running score does not tremble.</summary>
    public bool EvenDigits { get; init; }
}
