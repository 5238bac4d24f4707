namespace Game.Core;

/// <summary>
/// What a label says. A plain string is a key of the table of texts and follows the language; <see cref="Of"/> fills the
/// places in such a text, and <see cref="Plain"/> says what players or songs are called.
/// </summary>
public readonly struct Words
{
    private static readonly string[] rightToLeft = ["Arabic", "Hebrew", "Persian", "Urdu"];

    private readonly string? text;
    private readonly object[]? values;

    private Words(string? text, object[]? values, bool isKey, bool isMarked) =>
        (this.text, this.values, IsKey, IsMarked) = (text, values, isKey, isMarked);

    /// <summary>Changes with the language.</summary>
    public bool IsKey { get; }

    /// <summary>Tags such as &lt;b&gt; count.</summary>
    public bool IsMarked { get; }

    public bool IsEmpty => string.IsNullOrEmpty(text);

    /// <summary>The language is read from the right.</summary>
    public static bool RunRightToLeft => rightToLeft.Contains(Localization.Language);

    public static implicit operator Words(string? key) => new(key, null, isKey: true, isMarked: true);

    /// <summary>A text of the table with its places {0}, {1} filled in.</summary>
    public static Words Of(string key, params object[] values) => new(key, values, isKey: true, isMarked: true);

    /// <summary>So many of something. A single one may have a text of its own, whose key ends in ".One".</summary>
    public static Words Count(string key, int count) => Of(count == 1 && Localization.Has(key + ".One") ? key + ".One" : key, count);

    /// <summary>A name, a number or what a player wrote: shown as it stands, tags and all.</summary>
    public static Words Plain(string? text) => new(text, null, isKey: false, isMarked: false);

    /// <summary>A name of the game's own data, such as an artist's, which some languages call otherwise.</summary>
    public static Words NameOf(string kind, string name) => Localization.Has($"{kind}.{name}") ? $"{kind}.{name}" : Plain(name);

    public static Words Plain(int number) => Plain(number.ToString("N0"));

    /// <summary>A text that is already put together, whose tags count.</summary>
    public static Words Ready(string? text) => new(text, null, isKey: false, isMarked: true);

    public override string ToString() =>
        IsEmpty ? "" : !IsKey ? text! : values == null ? Localization.Get(text!) : Localization.Get(text!, [.. values.Select(AsItStands)]);

    /// <summary>A tag in somebody's name is no tag: a sign of no width keeps its bracket apart.</summary>
    private static object AsItStands(object value) => value is string name ? name.Replace("<", "<\u200C") : value;
}
