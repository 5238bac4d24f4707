using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage.Drawing;

// Breaks the text into lines and finds the size at which they fit.
public sealed partial class TextLayout
{
    /// <summary>A line's letters with the spaces at its end, its width without them, and its largest letters as a factor.</summary>
    readonly record struct Line(int Start, int End, float Width, float Size);

    readonly List<Line> _lines = [];
    readonly List<float> _widths = [];
    readonly List<float> _sizes = [];
    float _fitted;
    Vector2 _size;

    /// <summary>How wide each letter is at a font size of 1. Letters joined into one glyph count with the first.</summary>
    void MeasureLetters()
    {
        var text = CollectionsMarshal.AsSpan(_markup.Text);
        CollectionsMarshal.SetCount(_widths, text.Length);
        CollectionsMarshal.SetCount(_sizes, text.Length);
        var widths = CollectionsMarshal.AsSpan(_widths);
        widths.Clear();
        foreach (var run in _shaper.Runs)
        {
            var span = _markup.Spans[run.Span];
            CollectionsMarshal.AsSpan(_sizes)[run.Start..run.End].Fill(span.Size);
            if (span.Sprite != null)
            {
                widths[run.Start] = span.Size * SpriteWidth(span.Sprite);
                continue;
            }
            for (var i = run.FirstGlyph; i < run.FirstGlyph + run.GlyphCount; i++)
            {
                var glyph = _shaper.Glyphs[i];
                var spacing = widths[glyph.Letter] == 0 ? _style.LetterSpacing : 0;
                widths[glyph.Letter] += span.Size * (glyph.Advance + spacing);
            }
        }
    }

    static float SpriteWidth(Sprite sprite) => sprite.Size.Y > 0 ? sprite.Size.X / sprite.Size.Y : 1;

    void Fit()
    {
        var width = _style.Wrap ? _area.X : 0;
        _fitted = _style.Size;
        _size = Break(width, _fitted);
        if (_style.SmallestSize <= 0 || Fits(_size)) return;

        float small = Math.Min(_style.SmallestSize, _style.Size), large = _style.Size;
        while (large - small > 0.5f)
        {
            var middle = (small + large) / 2;
            if (Fits(Break(width, middle))) small = middle;
            else large = middle;
        }
        _fitted = small;
        _size = Break(width, small);
    }

    bool Fits(Vector2 size) =>
        (_area.X <= 0 || size.X <= _area.X + 0.01f) && (_area.Y <= 0 || size.Y <= _area.Y + 0.01f) && !_tornWord;

    bool _tornWord;

    Vector2 Break(float width, float fontSize)
    {
        _lines.Clear();
        _tornWord = false;
        var text = CollectionsMarshal.AsSpan(_markup.Text);
        var widths = CollectionsMarshal.AsSpan(_widths);
        var room = width > 0 ? width / fontSize + 0.001f : float.PositiveInfinity;

        int start = 0, lastBreak = 0;
        float used = 0, usedAtBreak = 0, inked = 0, inkedAtBreak = 0;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n')
            {
                Add(start, i, inked);
                start = lastBreak = i + 1;
                used = usedAtBreak = inked = inkedAtBreak = 0;
                continue;
            }
            if (i > start && CanBreak(text[i - 1], text[i]))
            {
                lastBreak = i;
                usedAtBreak = used;
                inkedAtBreak = inked;
            }
            var space = text[i] is ' ' or '\t' or '\u3000';
            if (!space && used + widths[i] > room && i > start && widths[i] > 0)
            {
                if (lastBreak > start)
                {
                    Add(start, lastBreak, inkedAtBreak);
                    start = lastBreak;
                    used -= usedAtBreak;
                }
                else
                {
                    // A single word wider than the area is torn rather than lost.
                    _tornWord = true;
                    Add(start, i, inked);
                    start = lastBreak = i;
                    used = 0;
                }
                usedAtBreak = inkedAtBreak = 0;
            }
            used += widths[i];
            if (!space) inked = used;
        }
        Add(start, text.Length, inked);

        var size = Vector2.Zero;
        for (var i = 0; i < _lines.Count; i++)
        {
            size.X = Math.Max(size.X, _lines[i].Width * fontSize);
            size.Y += _lines[i].Size * fontSize * LineHeight * (i == 0 ? 1 : _style.LineSpacing);
        }
        return size;
    }

    void Add(int start, int end, float width)
    {
        var size = 0f;
        for (var i = start; i < end; i++) size = Math.Max(size, _sizes[i]);
        _lines.Add(new Line(start, end, width, size > 0 ? size : 1));
    }

    static bool CanBreak(char before, char after)
    {
        if (before is ' ' or '\t' or '\u200B') return after is not (' ' or '\t');
        if (before is '-' or '\u2013' or '\u2014') return char.IsLetter(after);
        if (before is '\u3000') return true;
        // Chinese and Japanese break between any two letters, but never before a closing sign or after an opening one.
        return (IsIdeograph(before) || IsIdeograph(after)) && !"、。，．！？：；）」』】〉》ーぁぃぅぇぉっゃゅょァィゥェォッャュョ…,.!?:;)%".Contains(after)
            && !"（「『【〈《(".Contains(before);
    }

    static bool IsIdeograph(char letter) => letter is >= '\u3000' and <= '\u30FF' or >= '\u3400' and <= '\u9FFF' or >= '\uFF00' and <= '\uFF60';
}
