/*
 * Splits a rich text into the letters to show and a list of spans, each telling how letters look
 * from its start up to the next span. Read walks through the source, Apply and ApplyValue turn a
 * tag into a change of the stacks and counters, and Mark notes the resulting style at the present
 * end of Text. An object can be used again, but each Read wipes Text and Spans first.
 */
using System.Globalization;

namespace Stage.Drawing;

/// <summary>Takes the tags out of a rich text. What is no known tag stays as it is written.</summary>
sealed class Markup
{
    /// <summary>Stands in the text where a sprite is.</summary>
    internal const char SpriteMark = '\uFFFC';

    private readonly Stack<Tint?> colours = new();
    private readonly Stack<float> sizes = new();
    /// <summary>
    /// Counted rather than switched: after two b tags and one /b the text is still bold.
    /// </summary>
    private int bold, slanted;
    private float styleSize;

    internal List<char> Text { get; } = [];

    internal List<TextSpan> Spans { get; } = [];

    internal void Read(ReadOnlySpan<char> source, bool rich, float styleSize)
    {
        Text.Clear();
        Spans.Clear();
        colours.Clear();
        sizes.Clear();
        bold = slanted = 0;
        this.styleSize = styleSize;
        // Puts a span at 0, so that even an empty text has one and no letter comes before the
        // first.
        Mark();
        while (!source.IsEmpty)
        {
            var open = rich ? source.IndexOf('<') : -1;
            if (open < 0) break;
            Add(source[..open]);
            source = source[open..];
            var close = source.IndexOf('>');
            if (close > 0 && Apply(source[1..close])) source = source[(close + 1)..];
            else
            {
                // Only the bracket is written and the search goes on right behind it: of two
                // opening brackets before b, the first is shown and the second still opens the
                // tag.
                Add(source[..1]);
                source = source[1..];
            }
        }
        Add(source);
    }

    private void Add(ReadOnlySpan<char> text)
    {
        // No font draws these two: a tab would show as a box.
        foreach (var letter in text)
            if (letter != '\r') Text.Add(letter == '\t' ? ' ' : letter);
    }

    /// <summary>Takes a tag, without its brackets; false when it is none.</summary>
    internal bool Apply(ReadOnlySpan<char> tag)
    {
        switch (tag)
        {
            case "b": bold++; break;
            case "/b": bold = Math.Max(0, bold - 1); break;
            case "i": slanted++; break;
            case "/i": slanted = Math.Max(0, slanted - 1); break;
            // A line break changes no style, so it needs no new span.
            case "br" or "br/": Text.Add('\n'); return true;
            case "/color": colours.TryPop(out _); break;
            case "/size": sizes.TryPop(out _); break;
            default: return ApplyValue(tag);
        }
        Mark();
        return true;
    }

    private bool ApplyValue(ReadOnlySpan<char> tag)
    {
        if (tag.StartsWith("sprite"))
        {
            var name = Value(tag["sprite".Length..].Trim());
            if (name.StartsWith("name")) name = Value(name["name".Length..]);
            if (name.IsEmpty) return false;
            // The sprite gets a span of one letter; the second Mark brings the plain style back
            // for what follows.
            Mark(Art.Sprite(name.ToString()));
            Text.Add(SpriteMark);
            Mark();
            return true;
        }
        if (tag.StartsWith("color=") && Tint.TryParse(Value(tag["color".Length..]), out var colour)) colours.Push(colour);
        else if (tag.StartsWith("#") && Tint.TryParse(tag, out colour)) colours.Push(colour);
        else if (tag.StartsWith("size=") && TrySize(Value(tag["size".Length..]), out var size)) sizes.Push(size);
        else return false;
        Mark();
        return true;
    }

    /// <summary>
    /// At a style size of 60, "150%" gives 1.5, while "30" and "30px" give 0.5. Zero, less, or no
    /// number is refused, which leaves the tag in the text.
    /// </summary>
    private bool TrySize(ReadOnlySpan<char> value, out float factor)
    {
        var percent = value.EndsWith("%");
        if (percent) value = value[..^1];
        if (value.EndsWith("px")) value = value[..^2];
        if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out factor) || factor <= 0) return false;
        factor /= percent ? 100 : styleSize;
        return true;
    }

    private static ReadOnlySpan<char> Value(ReadOnlySpan<char> text) => text.TrimStart(" =").Trim("\"' ");

    private void Mark(Sprite? sprite = null)
    {
        // Only the innermost size counts: 50% inside 200% gives 0.5, not 1.
        var span = new TextSpan(Text.Count, bold > 0, slanted > 0,
            colours.TryPeek(out var colour) ? colour : null, sizes.TryPeek(out var size) ? size : 1, sprite);
        // Tags with no letter between them share one span, so starts rise strictly.
        if (Spans.Count > 0 && Spans[^1].Start == span.Start) Spans[^1] = span;
        else Spans.Add(span);
    }
}
