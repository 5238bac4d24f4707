using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Stage.Drawing;

/// <summary>One font file, as Skia draws it and as HarfBuzz shapes it.</summary>
sealed class Face
{
    private readonly Font font;

    internal Face(SKTypeface typeface, bool embolden = false)
    {
        Embolden = embolden;
        var stream = typeface.OpenStream(out var index);
        // The blob keeps the stream, whose memory it may share, until the font is gone.
        using var blob = stream.ToHarfBuzzBlob();
        using var face = new HarfBuzzSharp.Face(blob, index);
        UnitsPerEm = face.UnitsPerEm;
        font = new Font(face);
        font.SetScale(UnitsPerEm, UnitsPerEm);
        font.SetFunctionsOpenType();
        SkFont = new SKFont(typeface, 100)
        {
            Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias,
            Embolden = embolden,
        };
    }

    internal int UnitsPerEm { get; }

    internal bool Embolden { get; }

    /// <summary>Set its size before each use; only the thread that lays out text touches it.</summary>
    internal SKFont SkFont { get; }

    internal bool Has(int codepoint) => SkFont.ContainsGlyph(codepoint);

    internal void Shape(HarfBuzzSharp.Buffer buffer, Feature[] features) => font.Shape(buffer, features);
}
