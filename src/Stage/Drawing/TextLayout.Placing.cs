using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

// Places the glyphs of the lines and finds letters by their place.
public sealed partial class TextLayout
{
    private static readonly SKTextBlobBuilder builder = new();
    private static ushort[] glyphIds = new ushort[128];
    private static SKPoint[] glyphPoints = new SKPoint[128];

    /// <summary>A run's part on one line. Y counts downwards from the top of the block, as Skia's text does.</summary>
    private readonly record struct Placed(int Run, int FirstGlyph, int GlyphCount, float X, float Baseline);

    private readonly List<Piece> pieces = [];
    private readonly List<Inset> insets = [];
    private readonly List<Placed> parts = [];
    private readonly List<int> order = [];
    private readonly List<float> caretPlaces = [];

    internal List<Piece> Pieces
    {
        get
        {
            Place();
            return pieces;
        }
    }

    /// <summary>The sprites among the letters, placed from the block's top left corner with y growing upwards.</summary>
    internal List<Inset> Insets => insets;

    /// <summary>How far the block of lines lies below the top of the area.</summary>
    internal float Drop => area.Y <= 0 ? 0 : style.Rise switch
    {
        TextRise.Middle => (area.Y - Size.Y) / 2,
        TextRise.Bottom => area.Y - Size.Y,
        _ => 0,
    };

    /// <summary>The thin area in front of a letter, measured from the top left corner of <see cref="Area"/>; for a text field's caret.</summary>
    public Rect CaretAt(int letter)
    {
        Place();
        letter = Math.Clamp(letter, 0, markup.Text.Count);
        var top = -Drop;
        for (var i = 0; i < lines.Count; i++)
        {
            var height = LineStep(i);
            top -= height;
            if (letter < lines[i].End || i == lines.Count - 1 || letter == lines[i].End && lines[i + 1].Start > letter)
                return new Rect(caretPlaces[letter + i], top, 0, height);
        }
        return default;
    }

    /// <summary>The letter in front of which a press at <paramref name="point"/> sets the caret, measured as <see cref="CaretAt"/>.</summary>
    public int LetterAt(Vector2 point)
    {
        Place();
        var top = -Drop;
        var line = 0;
        for (; line < lines.Count - 1; line++)
        {
            top -= LineStep(line);
            if (point.Y > top) break;
        }
        int best = lines[line].Start;
        for (var letter = best; letter <= lines[line].End; letter++)
            if (MathF.Abs(caretPlaces[letter + line] - point.X) < MathF.Abs(caretPlaces[best + line] - point.X)) best = letter;
        return best;
    }

    private float LineStep(int line) => lines[line].Size * fitted * LineHeight * (line == 0 ? 1 : style.LineSpacing);

    private void Place()
    {
        // A font that came later may have the letters that were missing.
        if (fontsSeen != Fonts.Version) (fontsSeen, shaped, placed) = (Fonts.Version, false, false);
        if (placed) return;
        Shape();
        Fit();
        placed = true;
        parts.Clear();
        insets.Clear();
        // Each line has a caret more than it has letters: the one behind its last.
        CollectionsMarshal.SetCount(caretPlaces, markup.Text.Count + lines.Count + 1);

        var top = 0f;
        for (var i = 0; i < lines.Count; i++)
        {
            var step = LineStep(i);
            top += step;
            PlaceLine(i, top - Descent * lines[i].Size * fitted);
        }
        Build();
    }

    private void PlaceLine(int index, float baseline)
    {
        var line = lines[index];
        var width = line.Width * fitted;
        var x = style.Align switch
        {
            TextAlign.Center => (area.X - width) / 2,
            TextAlign.Right => area.X - width,
            _ => 0,
        };
        var carets = CollectionsMarshal.AsSpan(caretPlaces);
        carets[line.End + index] = x;
        Order(line);
        foreach (var number in order)
        {
            var run = shaper.Runs[number];
            var span = markup.Spans[run.Span];
            var size = fitted * span.Size;
            var backwards = (run.Level & 1) == 1;
            if (span.Sprite != null)
            {
                carets[run.Start + index] = x;
                var wide = SpriteWidth(span.Sprite) * size;
                insets.Add(new Inset(span.Sprite, new Rect(x, -baseline - size * 0.14f, wide, size)));
                x += wide;
                carets[run.End + index] = x;
                continue;
            }

            int first = -1, count = 0;
            var start = x;
            var lastLetter = -1;
            for (var i = run.FirstGlyph; i < run.FirstGlyph + run.GlyphCount; i++)
            {
                var glyph = shaper.Glyphs[i];
                if (glyph.Letter < line.Start || glyph.Letter >= line.End) continue;
                if (first < 0) first = i;
                count++;
                if (!backwards && glyph.Letter != lastLetter) carets[glyph.Letter + index] = x;
                x += glyph.Advance * size + (glyph.Letter != lastLetter ? style.LetterSpacing * size : 0);
                if (backwards) carets[glyph.Letter + index] = x;
                lastLetter = glyph.Letter;
            }
            if (count > 0) parts.Add(new Placed(number, first, count, start, baseline));
            carets[Math.Min(run.End, line.End) + index] = backwards ? start : x;
        }
    }

    /// <summary>The runs of a line from left to right: stretches are turned around from the innermost level outwards.</summary>
    private void Order(Line line)
    {
        order.Clear();
        var deepest = 0;
        for (var i = 0; i < shaper.Runs.Count; i++)
        {
            var run = shaper.Runs[i];
            if (run.End <= line.Start || run.Start >= line.End) continue;
            order.Add(i);
            deepest = Math.Max(deepest, run.Level);
        }
        for (var level = deepest; level > 0; level--)
            for (var i = 0; i < order.Count; i++)
            {
                var end = i;
                while (end < order.Count && shaper.Runs[order[end]].Level >= level) end++;
                if (end - i > 1) order.Reverse(i, end - i);
                i = end;
            }
    }

    /// <summary>One object for all letters of a colour: most labels are drawn in a single call.</summary>
    private void Build()
    {
        foreach (var piece in pieces) piece.Glyphs.Dispose();
        pieces.Clear();
        for (var i = 0; i < parts.Count; i++)
        {
            var colour = ColourOf(parts[i]);
            var seen = false;
            for (var before = 0; before < i && !seen; before++) seen = ColourOf(parts[before]) == colour;
            if (seen) continue;
            for (var other = i; other < parts.Count; other++)
                if (ColourOf(parts[other]) == colour) AddRun(parts[other]);
            if (builder.Build() is { } glyphs) pieces.Add(new Piece(glyphs, colour));
        }
    }

    private Tint? ColourOf(Placed part) => markup.Spans[shaper.Runs[part.Run].Span].Colour;

    private void AddRun(Placed part)
    {
        var run = shaper.Runs[part.Run];
        var span = markup.Spans[run.Span];
        var size = fitted * span.Size;
        if (glyphIds.Length < part.GlyphCount)
        {
            glyphIds = new ushort[part.GlyphCount * 2];
            glyphPoints = new SKPoint[part.GlyphCount * 2];
        }
        var x = part.X;
        var lastLetter = -1;
        for (var i = 0; i < part.GlyphCount; i++)
        {
            var glyph = shaper.Glyphs[part.FirstGlyph + i];
            glyphIds[i] = glyph.Id;
            glyphPoints[i] = new SKPoint(x + glyph.X * size, part.Baseline + glyph.Y * size);
            x += glyph.Advance * size + (glyph.Letter != lastLetter ? style.LetterSpacing * size : 0);
            lastLetter = glyph.Letter;
        }
        var font = run.Face.SkFont;
        font.Size = size;
        font.SkewX = span.Slanted ? -0.2f : 0;
        builder.AddPositionedRun(glyphIds.AsSpan(0, part.GlyphCount), font, glyphPoints.AsSpan(0, part.GlyphCount));
    }
}
