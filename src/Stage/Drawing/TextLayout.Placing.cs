using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

// Places the glyphs of the lines and finds letters by their place.
public sealed partial class TextLayout
{
    static readonly SKTextBlobBuilder Builder = new();
    static ushort[] _ids = new ushort[128];
    static SKPoint[] _points = new SKPoint[128];

    /// <summary>A run's part on one line. Y counts downwards from the top of the block, as Skia's text does.</summary>
    readonly record struct Placed(int Run, int FirstGlyph, int GlyphCount, float X, float Baseline);

    readonly List<Piece> _pieces = [];
    readonly List<Inset> _insets = [];
    readonly List<Placed> _parts = [];
    readonly List<int> _order = [];
    readonly List<float> _carets = [];

    internal List<Piece> Pieces
    {
        get
        {
            Place();
            return _pieces;
        }
    }

    /// <summary>The sprites among the letters, placed from the block's top left corner with y growing upwards.</summary>
    internal List<Inset> Insets => _insets;

    /// <summary>How far the block of lines lies below the top of the area.</summary>
    internal float Drop => _area.Y <= 0 ? 0 : _style.Rise switch
    {
        TextRise.Middle => (_area.Y - Size.Y) / 2,
        TextRise.Bottom => _area.Y - Size.Y,
        _ => 0,
    };

    /// <summary>The thin area in front of a letter, measured from the top left corner of <see cref="Area"/>; for a text field's caret.</summary>
    public Rect CaretAt(int letter)
    {
        Place();
        letter = Math.Clamp(letter, 0, _markup.Text.Count);
        var top = -Drop;
        for (var i = 0; i < _lines.Count; i++)
        {
            var height = LineStep(i);
            top -= height;
            if (letter < _lines[i].End || i == _lines.Count - 1 || letter == _lines[i].End && _lines[i + 1].Start > letter)
                return new Rect(_carets[letter + i], top, 0, height);
        }
        return default;
    }

    /// <summary>The letter in front of which a press at <paramref name="point"/> sets the caret, measured as <see cref="CaretAt"/>.</summary>
    public int LetterAt(Vector2 point)
    {
        Place();
        var top = -Drop;
        var line = 0;
        for (; line < _lines.Count - 1; line++)
        {
            top -= LineStep(line);
            if (point.Y > top) break;
        }
        int best = _lines[line].Start;
        for (var letter = best; letter <= _lines[line].End; letter++)
            if (MathF.Abs(_carets[letter + line] - point.X) < MathF.Abs(_carets[best + line] - point.X)) best = letter;
        return best;
    }

    float LineStep(int line) => _lines[line].Size * _fitted * LineHeight * (line == 0 ? 1 : _style.LineSpacing);

    void Place()
    {
        if (_placed) return;
        Shape();
        Fit();
        _placed = true;
        _parts.Clear();
        _insets.Clear();
        // Each line has a caret more than it has letters: the one behind its last.
        CollectionsMarshal.SetCount(_carets, _markup.Text.Count + _lines.Count + 1);

        var top = 0f;
        for (var i = 0; i < _lines.Count; i++)
        {
            var step = LineStep(i);
            top += step;
            PlaceLine(i, top - Descent * _lines[i].Size * _fitted);
        }
        Build();
    }

    void PlaceLine(int index, float baseline)
    {
        var line = _lines[index];
        var width = line.Width * _fitted;
        var x = _style.Align switch
        {
            TextAlign.Center => (_area.X - width) / 2,
            TextAlign.Right => _area.X - width,
            _ => 0,
        };
        var carets = CollectionsMarshal.AsSpan(_carets);
        carets[line.End + index] = x;
        Order(line);
        foreach (var number in _order)
        {
            var run = _shaper.Runs[number];
            var span = _markup.Spans[run.Span];
            var size = _fitted * span.Size;
            var backwards = (run.Level & 1) == 1;
            if (span.Sprite != null)
            {
                carets[run.Start + index] = x;
                var wide = SpriteWidth(span.Sprite) * size;
                _insets.Add(new Inset(span.Sprite, new Rect(x, -baseline - size * 0.14f, wide, size)));
                x += wide;
                carets[run.End + index] = x;
                continue;
            }

            int first = -1, count = 0;
            var start = x;
            var lastLetter = -1;
            for (var i = run.FirstGlyph; i < run.FirstGlyph + run.GlyphCount; i++)
            {
                var glyph = _shaper.Glyphs[i];
                if (glyph.Letter < line.Start || glyph.Letter >= line.End) continue;
                if (first < 0) first = i;
                count++;
                if (!backwards && glyph.Letter != lastLetter) carets[glyph.Letter + index] = x;
                x += glyph.Advance * size + (glyph.Letter != lastLetter ? _style.LetterSpacing * size : 0);
                if (backwards) carets[glyph.Letter + index] = x;
                lastLetter = glyph.Letter;
            }
            if (count > 0) _parts.Add(new Placed(number, first, count, start, baseline));
            carets[Math.Min(run.End, line.End) + index] = backwards ? start : x;
        }
    }

    /// <summary>The runs of a line from left to right: stretches are turned around from the innermost level outwards.</summary>
    void Order(Line line)
    {
        _order.Clear();
        var deepest = 0;
        for (var i = 0; i < _shaper.Runs.Count; i++)
        {
            var run = _shaper.Runs[i];
            if (run.End <= line.Start || run.Start >= line.End) continue;
            _order.Add(i);
            deepest = Math.Max(deepest, run.Level);
        }
        for (var level = deepest; level > 0; level--)
            for (var i = 0; i < _order.Count; i++)
            {
                var end = i;
                while (end < _order.Count && _shaper.Runs[_order[end]].Level >= level) end++;
                if (end - i > 1) _order.Reverse(i, end - i);
                i = end;
            }
    }

    /// <summary>One object for all letters of a colour: most labels are drawn in a single call.</summary>
    void Build()
    {
        foreach (var piece in _pieces) piece.Glyphs.Dispose();
        _pieces.Clear();
        for (var i = 0; i < _parts.Count; i++)
        {
            var colour = ColourOf(_parts[i]);
            var seen = false;
            for (var before = 0; before < i && !seen; before++) seen = ColourOf(_parts[before]) == colour;
            if (seen) continue;
            for (var other = i; other < _parts.Count; other++)
                if (ColourOf(_parts[other]) == colour) AddRun(_parts[other]);
            if (Builder.Build() is { } glyphs) _pieces.Add(new Piece(glyphs, colour));
        }
    }

    Tint? ColourOf(Placed part) => _markup.Spans[_shaper.Runs[part.Run].Span].Colour;

    void AddRun(Placed part)
    {
        var run = _shaper.Runs[part.Run];
        var span = _markup.Spans[run.Span];
        var size = _fitted * span.Size;
        if (_ids.Length < part.GlyphCount)
        {
            _ids = new ushort[part.GlyphCount * 2];
            _points = new SKPoint[part.GlyphCount * 2];
        }
        var x = part.X;
        var lastLetter = -1;
        for (var i = 0; i < part.GlyphCount; i++)
        {
            var glyph = _shaper.Glyphs[part.FirstGlyph + i];
            _ids[i] = glyph.Id;
            _points[i] = new SKPoint(x + glyph.X * size, part.Baseline + glyph.Y * size);
            x += glyph.Advance * size + (glyph.Letter != lastLetter ? _style.LetterSpacing * size : 0);
            lastLetter = glyph.Letter;
        }
        var font = run.Face.SkFont;
        font.Size = size;
        font.SkewX = span.Slanted ? -0.2f : 0;
        Builder.AddPositionedRun(_ids.AsSpan(0, part.GlyphCount), font, _points.AsSpan(0, part.GlyphCount));
    }
}
