using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;

namespace Stage.Drawing;

/// <summary>
/// Turns letters into glyphs: picks a font for each stretch, finds its reading direction and lets HarfBuzz join and
/// place the glyphs. All measures are parts of the font size, so that one shaping serves every size.
/// </summary>
sealed class TextShaper
{
    /// <summary>A glyph with the letter it starts at.</summary>
    internal readonly record struct Glyph(ushort Id, int Letter, float Advance, float X, float Y);

    /// <summary>Letters of one font, look and direction. An odd level reads from right to left.</summary>
    internal readonly record struct Run(int Start, int End, int FirstGlyph, int GlyphCount, Face Face, int Level, int Span);

    private static readonly Feature[] plain = [];
    private static readonly Feature[] even = [new Feature(Tag.Parse("tnum"), 1)];

    private readonly HarfBuzzSharp.Buffer buffer = new();
    private readonly List<byte> letterLevels = [];

    internal List<Glyph> Glyphs { get; } = [];

    internal List<Run> Runs { get; } = [];

    internal void Shape(ReadOnlySpan<char> text, List<TextSpan> spans, FontWeight weight, bool evenDigits)
    {
        Glyphs.Clear();
        Runs.Clear();
        FindLevels(text);

        int start = 0, span = 0, at = 0;
        Face? current = null;
        while (at < text.Length)
        {
            Rune.DecodeFromUtf16(text[at..], out var rune, out var length);
            var here = span;
            while (here + 1 < spans.Count && spans[here + 1].Start <= at) here++;
            var face = FaceFor(rune, spans[here].Bold ? FontWeight.Bold : weight, here == span ? current : null);
            if (at > start && (face != current || here != span || letterLevels[at] != letterLevels[at - 1] || text[at] == '\n' || text[at - 1] == '\n'))
            {
                Add(text, start, at, current!, span, evenDigits);
                start = at;
            }
            current = face;
            span = here;
            at += length;
        }
        if (at > start) Add(text, start, at, current!, span, evenDigits);
    }

    /// <summary>Spaces, signs and marks stay with the font before them, so that words are not torn apart.</summary>
    private static Face FaceFor(Rune rune, FontWeight weight, Face? before)
    {
        if (before != null && !Rune.IsLetterOrDigit(rune) && (rune.Value is >= 0x200B and <= 0x200F or >= 0xFE00 and <= 0xFE0F || before.Has(rune.Value)))
            return before;
        return Fonts.For(rune.Value, weight) ?? Fonts.Main(weight);
    }

    private void Add(ReadOnlySpan<char> text, int start, int end, Face face, int span, bool evenDigits)
    {
        var first = Glyphs.Count;
        if (text[start] != '\n')
        {
            buffer.ClearContents();
            buffer.AddUtf16(text, start, end - start);
            buffer.GuessSegmentProperties();
            buffer.Direction = (letterLevels[start] & 1) == 1 ? Direction.RightToLeft : Direction.LeftToRight;
            face.Shape(buffer, evenDigits ? even : plain);
            var infos = buffer.GetGlyphInfoSpan();
            var places = buffer.GetGlyphPositionSpan();
            var em = 1f / face.UnitsPerEm;
            for (var i = 0; i < infos.Length; i++)
                Glyphs.Add(new Glyph((ushort)infos[i].Codepoint, (int)infos[i].Cluster, places[i].XAdvance * em, places[i].XOffset * em, -places[i].YOffset * em));
        }
        Runs.Add(new Run(start, end, first, Glyphs.Count - first, face, letterLevels[start], span));
    }

    /// <summary>
    /// A short form of the Unicode rules, enough for sentences that mix scripts: letters decide, digits always read
    /// from the left, and what stands between two words of one direction goes with them.
    /// </summary>
    private void FindLevels(ReadOnlySpan<char> text)
    {
        CollectionsMarshal.SetCount(letterLevels, text.Length);
        var levels = CollectionsMarshal.AsSpan(letterLevels);
        var first = text.IndexOfAnyInRange('\u0590', '\uFEFF') < 0 ? -1 : FirstStrong(text);
        if (first < 0)
        {
            levels.Clear();
            return;
        }

        // 1 when the text as a whole reads from right to left.
        byte outer = IsRightToLeft(text[first]) ? (byte)1 : (byte)0, before = outer;
        for (var i = 0; i < text.Length;)
        {
            if (IsStrong(text[i]))
            {
                before = levels[i] = IsRightToLeft(text[i]) ? (byte)1 : (byte)(outer * 2);
                i++;
                continue;
            }
            var end = i;
            while (end < text.Length && !IsStrong(text[end])) end++;
            var after = end == text.Length ? outer : IsRightToLeft(text[end]) ? (byte)1 : (byte)(outer * 2);
            var between = before == after ? before : outer;
            for (; i < end; i++) levels[i] = char.IsDigit(text[i]) && before == 1 ? (byte)2 : between;
        }
    }

    private static int FirstStrong(ReadOnlySpan<char> text)
    {
        for (var i = 0; i < text.Length; i++)
            if (IsStrong(text[i])) return i;
        return -1;
    }

    private static bool IsStrong(char letter) => char.IsLetter(letter) || char.IsSurrogate(letter);

    private static bool IsRightToLeft(char letter) => letter is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC';
}
