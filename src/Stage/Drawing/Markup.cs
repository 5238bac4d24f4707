using System.Globalization;

namespace Stage.Drawing;

/// <summary>Takes the tags out of a rich text. What is no known tag stays as it is written.</summary>
sealed class Markup
{
    /// <summary>Stands in the text where a sprite is.</summary>
    internal const char SpriteMark = '\uFFFC';

    readonly Stack<Tint?> _colours = new();
    readonly Stack<float> _sizes = new();
    int _bold, _slanted;
    float _styleSize;

    internal List<char> Text { get; } = [];

    internal List<TextSpan> Spans { get; } = [];

    internal void Read(ReadOnlySpan<char> source, bool rich, float styleSize)
    {
        Text.Clear();
        Spans.Clear();
        _colours.Clear();
        _sizes.Clear();
        _bold = _slanted = 0;
        _styleSize = styleSize;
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
                Add(source[..1]);
                source = source[1..];
            }
        }
        Add(source);
    }

    void Add(ReadOnlySpan<char> text)
    {
        foreach (var letter in text)
            if (letter != '\r') Text.Add(letter);
    }

    bool Apply(ReadOnlySpan<char> tag)
    {
        switch (tag)
        {
            case "b": _bold++; break;
            case "/b": _bold = Math.Max(0, _bold - 1); break;
            case "i": _slanted++; break;
            case "/i": _slanted = Math.Max(0, _slanted - 1); break;
            case "br" or "br/": Text.Add('\n'); return true;
            case "/color": _colours.TryPop(out _); break;
            case "/size": _sizes.TryPop(out _); break;
            default: return ApplyValue(tag);
        }
        Mark();
        return true;
    }

    bool ApplyValue(ReadOnlySpan<char> tag)
    {
        if (tag.StartsWith("sprite"))
        {
            var name = Value(tag["sprite".Length..].Trim());
            if (name.StartsWith("name")) name = Value(name["name".Length..]);
            if (name.IsEmpty) return false;
            Mark(Art.Sprite(name.ToString()));
            Text.Add(SpriteMark);
            Mark();
            return true;
        }
        if (tag.StartsWith("color=") && Tint.TryParse(Value(tag["color".Length..]), out var colour)) _colours.Push(colour);
        else if (tag.StartsWith("#") && Tint.TryParse(tag, out colour)) _colours.Push(colour);
        else if (tag.StartsWith("size=") && TrySize(Value(tag["size".Length..]), out var size)) _sizes.Push(size);
        else return false;
        Mark();
        return true;
    }

    bool TrySize(ReadOnlySpan<char> value, out float factor)
    {
        var percent = value.EndsWith("%");
        if (percent) value = value[..^1];
        if (value.EndsWith("px")) value = value[..^2];
        if (!float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out factor) || factor <= 0) return false;
        factor /= percent ? 100 : _styleSize;
        return true;
    }

    static ReadOnlySpan<char> Value(ReadOnlySpan<char> text) => text.TrimStart(" =").Trim("\"' ");

    void Mark(Sprite? sprite = null)
    {
        var span = new TextSpan(Text.Count, _bold > 0, _slanted > 0,
            _colours.TryPeek(out var colour) ? colour : null, _sizes.TryPeek(out var size) ? size : 1, sprite);
        if (Spans.Count > 0 && Spans[^1].Start == span.Start) Spans[^1] = span;
        else Spans.Add(span);
    }
}
