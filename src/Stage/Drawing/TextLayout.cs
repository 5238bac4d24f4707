using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// A text made ready to draw: shaped, broken into lines, aligned and, where asked, shrunk to fit. It works only when
/// something has changed; an unchanged text costs one call a frame. Keep one for each label.
/// </summary>
public sealed partial class TextLayout : IDisposable
{
    // Inter's own measures. Lines keep them whatever other fonts join in, so that labels do not jump.
    const float Ascent = 0.96875f;
    const float Descent = 0.2412f;
    const float LineHeight = Ascent + Descent;

    readonly Markup _markup = new();
    readonly TextShaper _shaper = new();
    string _text = "";
    TextStyle _style = TextStyle.Default;
    Vector2 _area;
    bool _shaped, _placed;

    /// <summary>The text with its tags.</summary>
    public string Text
    {
        get => _text;
        set
        {
            if (_text == value) return;
            _text = value ?? "";
            _shaped = _placed = false;
        }
    }

    public TextStyle Style
    {
        get => _style;
        set
        {
            if (ReferenceEquals(_style, value) || _style == value) return;
            _style = value;
            _shaped = _placed = false;
        }
    }

    /// <summary>The room for the text. A side of 0 has no end.</summary>
    public Vector2 Area
    {
        get => _area;
        set
        {
            if (_area == value) return;
            // Moving the bottom only moves the lines, unless they shrink to fit.
            if (_area.X != value.X || _style.SmallestSize > 0) _placed = false;
            _area = value;
        }
    }

    /// <summary>The font size in use, which is smaller than the style's when the text had to shrink.</summary>
    public float FittedSize
    {
        get
        {
            Place();
            return _fitted;
        }
    }

    /// <summary>What the lines take up within <see cref="Area"/>.</summary>
    public Vector2 Size
    {
        get
        {
            Place();
            return _size;
        }
    }

    public int LineCount
    {
        get
        {
            Place();
            return _lines.Count;
        }
    }

    /// <summary>The size at which nothing wraps or shrinks.</summary>
    public Vector2 PreferredSize => Measure(0);

    /// <summary>The size at full font size in lines no wider than <paramref name="width"/>; 0 has no end.</summary>
    public Vector2 Measure(float width)
    {
        Shape();
        var size = Break(width, _style.Size);
        _placed = false;
        return size;
    }

    /// <summary>The text without its tags, as its letters are counted.</summary>
    public ReadOnlySpan<char> Letters
    {
        get
        {
            Shape();
            return CollectionsMarshal.AsSpan(_markup.Text);
        }
    }

    public void Dispose()
    {
        foreach (var piece in _pieces) piece.Glyphs.Dispose();
        _pieces.Clear();
        _shaped = _placed = false;
    }

    void Shape()
    {
        if (_shaped) return;
        _shaped = true;
        _markup.Read(_text, _style.Rich, _style.Size);
        _shaper.Shape(CollectionsMarshal.AsSpan(_markup.Text), _markup.Spans, _style.Weight, _style.EvenDigits);
        MeasureLetters();
    }

    /// <summary>Letters in one colour, ready for Skia.</summary>
    internal readonly record struct Piece(SKTextBlob Glyphs, Tint? Colour);

    internal readonly record struct Inset(Sprite Sprite, Rect Area);
}
