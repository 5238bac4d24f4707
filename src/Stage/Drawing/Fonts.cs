using System.Collections.Concurrent;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>Finds the font for a letter: the one that the game ships, or one of the system's for scripts it lacks.</summary>
public static class Fonts
{
    private static readonly string[] Files = ["Thin", "Light", "Regular", "Medium", "SemiBold", "Bold"];
    private static readonly Lazy<Face>[] Shipped = Files.Select(name => new Lazy<Face>(() => new Face(InterFont.Open(name)))).ToArray();
    private static readonly List<Face> Opened = [];
    private static readonly ConcurrentDictionary<(int Codepoint, bool Bold), Face?> Found = new();
    private static readonly Lazy<SKFont[]> Installed = new(ListInstalled);

    // Listing the system's fonts takes a tenth of a second: done aside, long before the first foreign title is shown.
    static Fonts() => ThreadPool.UnsafeQueueUserWorkItem(_ => _ = Installed.Value, null);

    /// <summary>Whether this machine can draw the letter at all.</summary>
    public static bool Has(int codepoint) => For(codepoint, FontWeight.Regular) != null;

    internal static Face Main(FontWeight weight) => Shipped[(int)weight].Value;

    /// <summary>The font that draws a letter, or null when no installed font does.</summary>
    internal static Face? For(int codepoint, FontWeight weight)
    {
        var main = Main(weight);
        if (main.Has(codepoint)) return main;
        var bold = weight >= FontWeight.SemiBold;
        return Found.TryGetValue((codepoint, bold), out var face) ? face : Found.GetOrAdd((codepoint, bold), Search);
    }

    private static Face? Search((int Codepoint, bool Bold) wanted)
    {
        lock (Opened)
        {
            foreach (var face in Opened)
                if (face.Embolden == wanted.Bold && face.Has(wanted.Codepoint)) return face;

            var typeface = SKFontManager.Default.MatchCharacter(wanted.Codepoint)
                ?? Array.Find(Installed.Value, font => font.ContainsGlyph(wanted.Codepoint))?.Typeface;
            if (typeface == null) return null;
            var found = new Face(typeface, wanted.Bold);
            Opened.Add(found);
            return found;
        }
    }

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
