using System.Numerics;
using System.Runtime.InteropServices;

namespace Stage.Drawing;

// Breaks the text into lines and finds the size at which they fit.
public sealed partial class TextLayout
{
    /// <summary>A line's letters with the spaces at its end, its width without them, and its largest letters as a factor.</summary>
    private readonly record struct Line(int Start, int End, float Width, float Size);

    private readonly List<Line> lines = [];
    private readonly List<float> letterWidths = [];
    private readonly List<float> letterSizes = [];
    private float fitted;
    private Vector2 size;

    /// <summary>How wide each letter is at a font size of 1. Letters joined into one glyph count with the first.</summary>
    private void MeasureLetters()
    {
        var text = CollectionsMarshal.AsSpan(markup.Text);
        CollectionsMarshal.SetCount(letterWidths, text.Length);
        CollectionsMarshal.SetCount(letterSizes, text.Length);
        var widths = CollectionsMarshal.AsSpan(letterWidths);
        widths.Clear();
        foreach (var run in shaper.Runs)
        {
            var span = markup.Spans[run.Span];
            CollectionsMarshal.AsSpan(letterSizes)[run.Start..run.End].Fill(span.Size);
            if (span.Sprite != null)
            {
                widths[run.Start] = span.Size * SpriteWidth(span.Sprite);
                continue;
            }
            for (var i = run.FirstGlyph; i < run.FirstGlyph + run.GlyphCount; i++)
            {
                var glyph = shaper.Glyphs[i];
                var spacing = widths[glyph.Letter] == 0 ? style.LetterSpacing : 0;
                widths[glyph.Letter] += span.Size * (glyph.Advance + spacing);
            }
        }
    }

    private static float SpriteWidth(Sprite sprite) => sprite.Size.Y > 0 ? sprite.Size.X / sprite.Size.Y : 1;

    private void Fit()
    {
        var width = style.Wrap ? area.X : 0;
        fitted = style.Size;
        size = Break(width, fitted);
        if (style.SmallestSize > 0 && !Fits(size)) Shrink(width);
        if (width > 0 && style.Align == TextAlign.Center && lines.Count > 1 && !tornWord) Balance(width);
    }

    /// <summary>Centred lines are about equally long: no word is left alone on the last.</summary>
    private void Balance(float width)
    {
        var count = lines.Count;
        float narrow = size.X / 2, wide = Math.Min(width, size.X);
        while (wide - narrow > 2)
        {
            var middle = (narrow + wide) / 2;
            Break(middle, fitted);
            if (lines.Count == count && !tornWord) wide = middle;
            else narrow = middle;
        }
        size = Break(Math.Min(width, wide + 1), fitted);
    }

    private void Shrink(float width)
    {
        float small = Math.Min(style.SmallestSize, style.Size), large = style.Size;
        while (large - small > 0.5f)
        {
            var middle = (small + large) / 2;
            if (Fits(Break(width, middle))) small = middle;
            else large = middle;
        }
        fitted = small;
        size = Break(width, small);
    }

    private bool Fits(Vector2 size) =>
        (area.X <= 0 || size.X <= area.X + 0.01f) && (area.Y <= 0 || size.Y <= area.Y + 0.01f) && !tornWord;

    private bool tornWord;

    private Vector2 Break(float width, float fontSize)
    {
        lines.Clear();
        tornWord = false;
        var text = CollectionsMarshal.AsSpan(markup.Text);
        var widths = CollectionsMarshal.AsSpan(letterWidths);
        var room = width > 0 ? width / fontSize + 0.001f : float.PositiveInfinity;
        var isJapanese = text.ContainsAnyInRange('\u3041', '\u30FA');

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
            if (i > start && CanBreak(text[i - 1], text[i], isJapanese))
            {
                lastBreak = i;
                usedAtBreak = used;
                inkedAtBreak = inked;
            }
            var space = text[i] is ' ' or '\u3000';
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
                    tornWord = true;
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
        for (var i = 0; i < lines.Count; i++)
        {
            size.X = Math.Max(size.X, lines[i].Width * fontSize);
            size.Y += lines[i].Size * fontSize * LineHeight * (i == 0 ? 1 : style.LineSpacing);
        }
        return size;
    }

    private void Add(int start, int end, float width)
    {
        var size = 0f;
        for (var i = start; i < end; i++) size = Math.Max(size, letterSizes[i]);
        lines.Add(new Line(start, end, width, size > 0 ? size : 1));
    }

    private static bool CanBreak(char before, char after, bool isJapanese)
    {
        if (before is ' ' or '\u200B') return after != ' ';
        if (before is '-' or '\u2013' or '\u2014') return char.IsLetter(after);
        if (before is '\u3000') return true;
        // A number stays with what it counts.
        if (char.IsAsciiDigit(before)) return false;
        // Japanese words end where hiragana change to other letters, and not within a row of katakana.
        if (IsHiragana(after) && IsIdeograph(before) && !"。、！？」』）・…".Contains(before) || IsKatakana(before) && IsKatakana(after)) return false;
        // Signs beside each other are one Japanese word, such as 王冠. Chinese is written in nothing else.
        if (isJapanese && IsKanji(before) && IsKanji(after)) return false;
        // Chinese and Japanese break between any two other letters, but never before a closing sign or after an opening one.
        return (IsIdeograph(before) || IsIdeograph(after)) && !"、。，．！？：；）」』】〉》ーぁぃぅぇぉっゃゅょァィゥェォッャュョ…,.!?:;)%".Contains(after)
            && !"（「『【〈《(".Contains(before);
    }

    private static bool IsHiragana(char letter) => letter is >= '\u3040' and <= '\u309F';

    private static bool IsKatakana(char letter) => letter is >= '\u30A0' and <= '\u30FF' and not '・';

    private static bool IsKanji(char letter) => letter is >= '\u3400' and <= '\u9FFF' or '々';

    private static bool IsIdeograph(char letter) => letter is >= '\u3000' and <= '\u30FF' or >= '\u3400' and <= '\u9FFF' or >= '\uFF00' and <= '\uFF60';
}
