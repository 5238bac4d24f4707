using System.Collections.Concurrent;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>Finds the font for a letter: the one that the game ships, or one of the system's for scripts it lacks.</summary>
public static class Fonts
{
    private static readonly string[] weights = ["Thin", "Light", "Regular", "Medium", "SemiBold", "Bold"];
    private static readonly Lazy<Face>[] shipped = weights.Select(name => new Lazy<Face>(() => new Face(InterFont.Open(name)))).ToArray();
    private static readonly List<(Face Face, string? Language)> opened = [];
    private static readonly ConcurrentDictionary<(int Codepoint, bool Bold), Face?> foundFaces = new();
    private static readonly Lazy<SKFont[]> installed = new(ListInstalled);

    // Listing the system's fonts takes a tenth of a second: done aside, long before the first foreign title is shown.
    static Fonts() => ThreadPool.UnsafeQueueUserWorkItem(_ => _ = installed.Value, null);

    /// <summary>
    /// The language of the reader, such as "ja" or "zh-Hant": Chinese signs look different in each country. Empty where it makes none.
    /// </summary>
    public static string Language
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            foundFaces.Clear();
            Version++;
        }
    } = "";

    /// <summary>Rises whenever letters may be drawn that could not be before.</summary>
    internal static int Version { get; private set; }

    /// <summary>Whether this machine can draw the letter at all.</summary>
    public static bool Has(int codepoint) => For(codepoint, FontWeight.Regular) != null;

    /// <summary>Takes another font into use for the letters that no other has. False when the bytes are none.</summary>
    public static bool Add(byte[] font)
    {
        if (SKTypeface.FromData(SKData.CreateCopy(font)) is not { } typeface) return false;
        lock (opened)
        {
            opened.Add((new Face(typeface), null));
            opened.Add((new Face(typeface, embolden: true), null));
        }
        foreach (var (wanted, face) in foundFaces)
            if (face == null) foundFaces.TryRemove(wanted, out _);
        Version++;
        return true;
    }

    internal static Face Main(FontWeight weight) => shipped[(int)weight].Value;

    /// <summary>The font that draws a letter, or null when no installed font does.</summary>
    internal static Face? For(int codepoint, FontWeight weight)
    {
        var main = Main(weight);
        if (main.Has(codepoint)) return main;
        var bold = weight >= FontWeight.SemiBold;
        return foundFaces.TryGetValue((codepoint, bold), out var face) ? face : foundFaces.GetOrAdd((codepoint, bold), Search);
    }

    private static Face? Search((int Codepoint, bool Bold) wanted)
    {
        lock (opened)
        {
            foreach (var (face, language) in opened)
                if (face.Embolden == wanted.Bold && (language ?? Language) == Language && face.Has(wanted.Codepoint)) return face;

            var typeface = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Normal, Language.Length > 0 ? [Language] : [], wanted.Codepoint)
                ?? Array.Find(installed.Value, font => font.Typeface.FamilyName.EndsWith(Country, StringComparison.Ordinal) && font.ContainsGlyph(wanted.Codepoint))?.Typeface
                ?? Array.Find(installed.Value, font => font.ContainsGlyph(wanted.Codepoint))?.Typeface;
            if (typeface == null) return null;
            var found = new Face(typeface, wanted.Bold);
            opened.Add((found, Language));
            return found;
        }
    }

    /// <summary>How the names of fonts end that draw Chinese signs as one country writes them.</summary>
    private static string Country => Language switch { "ko" => " KR", "zh-Hans" => " SC", "zh-Hant" => " TC", _ => " JP" };

    /// <summary>Skia's build without system libraries lists the fonts of a Linux machine but cannot search them by letter.</summary>
    private static SKFont[] ListInstalled()
    {
        if (!OperatingSystem.IsLinux()) return [];
        var families = SKFontManager.Default.FontFamilies.Where(name => name != null)
            .OrderBy(Unlikeness).ThenBy(name => name, StringComparer.Ordinal);
        return families.Select(family => SKFontManager.Default.MatchFamily(family, SKFontStyle.Normal))
            .Where(typeface => typeface != null).Select(typeface => new SKFont(typeface)).ToArray();
    }

    /// <summary>Plain sans-serif faces stand best beside Inter.</summary>
    private static int Unlikeness(string family)
    {
        bool Is(string part) => family.Contains(part, StringComparison.OrdinalIgnoreCase);
        if (Is("Mono") || Is("Symbol") || Is("Math")) return 4;
        if (Is("Serif") || Is("Naskh") || Is("Nastaliq")) return 3;
        if (Is("Noto Sans")) return Is("UI") || Is("Display") ? 1 : 0;
        return Is("Sans") ? 1 : 2;
    }
}
