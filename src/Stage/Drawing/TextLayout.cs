using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// A text made ready to draw: shaped, broken into lines, aligned and, where asked, shrunk to fit. It works only when
/// something has changed; an unchanged text costs one call a frame. Keep one for each label.
/// </summary>
public sealed partial class TextLayout : IDisposable, ICloneable
{
    // Inter's own measures. Lines keep them whatever other fonts join in, so that labels do not jump.
    private const float Ascent = 0.96875f;
    private const float Descent = 0.2412f;
    private const float LineHeight = Ascent + Descent;

    private readonly Markup markup = new();
    private readonly TextShaper shaper = new();
    private string text = "";
    private TextStyle style = TextStyle.Default;
    private Vector2 area;
    private bool shaped, placed;
    private int fontsSeen;

    /// <summary>The text with its tags.</summary>
    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value ?? "";
            shaped = placed = false;
        }
    }

    public TextStyle Style
    {
        get => style;
        set
        {
            if (ReferenceEquals(style, value) || style == value) return;
            style = value;
            shaped = placed = false;
        }
    }

    /// <summary>The room for the text. A side of 0 has no end.</summary>
    public Vector2 Area
    {
        get => area;
        set
        {
            if (area == value) return;
            // Moving the bottom only moves the lines, unless they shrink to fit.
            if (area.X != value.X || style.SmallestSize > 0) placed = false;
            area = value;
        }
    }

    /// <summary>The font size in use, which is smaller than the style's when the text had to shrink.</summary>
    public float FittedSize
    {
        get
        {
            Place();
            return fitted;
        }
    }

    /// <summary>What the lines take up within <see cref="Area"/>.</summary>
    public Vector2 Size
    {
        get
        {
            Place();
            return size;
        }
    }

    public int LineCount
    {
        get
        {
            Place();
            return lines.Count;
        }
    }

    /// <summary>The size at which nothing wraps or shrinks.</summary>
    public Vector2 PreferredSize => Measure(0);

    /// <summary>The size at full font size in lines no wider than <paramref name="width"/>; 0 has no end.</summary>
    public Vector2 Measure(float width)
    {
        Shape();
        var size = Break(width, style.Size);
        placed = false;
        return size;
    }

    /// <summary>The text without its tags, as its letters are counted.</summary>
    public ReadOnlySpan<char> Letters
    {
        get
        {
            Shape();
            return CollectionsMarshal.AsSpan(markup.Text);
        }
    }

    public object Clone() => new TextLayout { Text = text, Style = style, Area = area };

    public void Dispose()
    {
        foreach (var piece in pieces) piece.Glyphs.Dispose();
        pieces.Clear();
        shaped = placed = false;
    }

    private void Shape()
    {
        if (shaped) return;
        shaped = true;
        markup.Read(text, style.Rich, style.Size);
        shaper.Shape(CollectionsMarshal.AsSpan(markup.Text), markup.Spans, style.Weight, style.EvenDigits);
        MeasureLetters();
    }

    /// <summary>Letters in one colour, ready for Skia.</summary>
    internal readonly record struct Piece(SKTextBlob Glyphs, Tint? Colour)
    {
        /// <summary>No other letters have or had the same.</summary>
        internal uint Number { get; } = Glyphs.UniqueId;

        /// <summary>Y counts downwards.</summary>
        internal SKRect Bounds { get; } = Glyphs.Bounds;
    }

    internal readonly record struct Inset(Sprite Sprite, Rect Area);
}
