/*
 * Holds a colour as four floats and turns it into and out of text, packed bytes and Skia's colour.
 * Text comes in through the span form of TryParse, which either looks up a name or reads hex
 * digits after a "#"; Parse and the string form both end there. Neither the constructor nor the
 * operators clamp, so channels may leave 0 to 1 between steps. Byte brings them back into range
 * for ToHtml, Packed and Sk, while ToVector4 hands them on as they are.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A colour, each channel from 0 to 1. Pictures and text are multiplied by it.</summary>
public readonly record struct Tint(float R, float G, float B, float A = 1)
{
    public static Tint White => new(1, 1, 1);
    public static Tint Black => new(0, 0, 0);
    public static Tint Clear => new(0, 0, 0, 0);

    private static readonly Dictionary<string, uint> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = 0xffffff, ["black"] = 0x000000, ["red"] = 0xff0000, ["green"] = 0x008000, ["blue"] = 0x0000ff,
        ["yellow"] = 0xffff00, ["orange"] = 0xffa500, ["cyan"] = 0x00ffff, ["aqua"] = 0x00ffff,
        ["magenta"] = 0xff00ff, ["fuchsia"] = 0xff00ff, ["purple"] = 0x800080, ["lime"] = 0x00ff00,
        ["grey"] = 0x808080, ["gray"] = 0x808080, ["silver"] = 0xc0c0c0, ["brown"] = 0xa52a2a,
        ["maroon"] = 0x800000, ["olive"] = 0x808000, ["navy"] = 0x000080, ["teal"] = 0x008080,
        ["darkblue"] = 0x0000a0, ["lightblue"] = 0xadd8e6,
    };

    /// <summary>From bytes, red in the highest: 0xRRGGBB.</summary>
    public static Tint FromRgb(uint rgb, float alpha = 1) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>Reads "#RGB", "#RGBA", "#RRGGBB", "#RRGGBBAA" or a colour's English name.</summary>
    public static bool TryParse([NotNullWhen(true)] string? html, out Tint tint) => TryParse(html.AsSpan(), out tint);

    /// <inheritdoc cref="TryParse(string?, out Tint)"/>
    public static bool TryParse(ReadOnlySpan<char> html, out Tint tint)
    {
        // Set first so that every failing return leaves white in the out parameter.
        tint = White;
        html = html.Trim();
        if (html.IsEmpty) return false;
        if (html[0] != '#')
        {
            // The span lookup makes no string; it needs a comparer that can compare spans with
            // strings, as OrdinalIgnoreCase can, and throws with one that can't.
            if (!names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(html, out var named)) return false;
            tint = FromRgb(named);
            return true;
        }

        html = html[1..];
        // Fails on a lone "#", a sign, inner spaces or a value beyond 32 bits.
        if (!uint.TryParse(html, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits)) return false;
        switch (html.Length)
        {
            case 3:
                // One digit over 15 equals that digit doubled over 255: "#f80" gives 1, 8/15 =
                // 136/255 and 0.
                tint = new((bits >> 8) / 15f, (bits >> 4 & 15) / 15f, (bits & 15) / 15f);
                return true;
            case 4:
                tint = new((bits >> 12) / 15f, (bits >> 8 & 15) / 15f, (bits >> 4 & 15) / 15f, (bits & 15) / 15f);
                return true;
            case 6:
                tint = FromRgb(bits);
                return true;
            case 8:
                // "#ff880080" splits into 0xff8800 and an alpha of 128/255.
                tint = FromRgb(bits >> 8, (bits & 255) / 255f);
                return true;
            default:
                return false;
        }
    }

    /// <summary>For colours written in code; throws on a text that is none.</summary>
    public static Tint Parse(string html) =>
        TryParse(html, out var tint) ? tint : throw new FormatException($"\"{html}\" is not a colour such as \"#ff8800\".");

    public static Tint Lerp(Tint from, Tint to, float part)
    {
        part = Math.Clamp(part, 0, 1);
        // Alpha is mixed like the rest, so halfway from White to Clear is 0.5 in all four
        // channels, a half-clear grey.
        return from * (1 - part) + to * part;
    }

    public Tint WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>"RRGGBBAA", as <see cref="Parse"/> reads it after a "#".</summary>
    public string ToHtml() => $"{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    public static Tint operator *(Tint a, Tint b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    /// <summary>
    /// Scales alpha too; WithAlpha changes alpha alone.
    /// </summary>
    public static Tint operator *(Tint a, float by) => new(a.R * by, a.G * by, a.B * by, a.A * by);
    public static Tint operator +(Tint a, Tint b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);

    public Vector4 ToVector4() => new(R, G, B, A);

    /// <summary>The colour in four bytes, alpha in the highest, as vertices carry it.</summary>
    public uint Packed => (uint)Byte(A) << 24 | (uint)Byte(R) << 16 | (uint)Byte(G) << 8 | Byte(B);

    internal SKColor Sk => new(Packed);

    /// <summary>
    /// The cast cuts off fractions, so the added half rounds to the nearest: 0.5 gives 128, and 1
    /// gives 255.5, which still fits as 255.
    /// </summary>
    private static byte Byte(float channel) => (byte)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);
}
