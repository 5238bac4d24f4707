using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A part of a picture, with what is needed to place it: how large a pixel is, where its pivot lies, which borders keep their width.</summary>
public sealed class Sprite
{
    private SKShader? pattern, whole;
    private SKImage? patternSource, wholeSource;

    public Sprite(Picture picture, PixelArea? area = null)
    {
        Picture = picture;
        Area = area ?? new PixelArea(0, 0, picture.Width, picture.Height);
        Size = new Vector2(Area.Width, Area.Height);
    }

    public string Name { get; init; } = "";

    public Picture Picture { get; private set; }

    /// <summary>The part that is shown.</summary>
    public PixelArea Area { get; private set; }

    /// <summary>How many pixels of the picture one pixel of <see cref="Size"/> takes: above 1 for art made for a dense display.</summary>
    public float Density { get; private set; } = 1;

    /// <summary>Width and height in pixels of the play field, whatever the display's density.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The strips along the edges that keep their width when the sprite is drawn sliced, in the measure of <see cref="Size"/>.</summary>
    public Border Border { get; init; }

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>The point that sits on the node, from (0, 0) at the bottom left to (1, 1).</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    /// <summary>Where the sprite lies around its pivot, in units of the world.</summary>
    public Rect Bounds
    {
        get
        {
            var size = Size / PixelsPerUnit;
            return new Rect(-Pivot.X * size.X, -Pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>Clear pixels around <see cref="Area"/> that are drawn along with it: they make the edge soft without smoothing it each time.</summary>
    internal int Margin { get; private set; }

    /// <summary>How much denser than the display art is drawn, because it is shown larger than it was made.</summary>
    internal float Growth { get; set; } = 1;

    /// <summary>The density of the display that art was drawn for; 0 for other pictures.</summary>
    internal float DrawnFor { get; set; }

    /// <summary>The picture to draw now. Art that was made for another density is drawn anew first.</summary>
    internal SKImage? Drawable
    {
        get
        {
            if (DrawnFor != 0 && DrawnFor != Art.Density) Art.Redraw(this);
            return Picture.Drawable;
        }
    }

    /// <summary>Light without an edge: it needs no more pixels when it is shown larger.</summary>
    internal bool IsSoft { get; init; }

    /// <summary>Whether <see cref="Art"/> can draw it anew at a larger size.</summary>
    internal bool CanGrow { get; set; }

    /// <summary>Puts the same art at another density in place, so that whoever holds the sprite shows the new one.</summary>
    internal void Replace(Picture picture, PixelArea area, Vector2 size, float density, int margin)
    {
        Size = size;
        Picture = picture;
        Area = area;
        Density = density;
        Margin = margin;
    }

    /// <summary>The shown part again and again in both directions; its pixels are the units, its top left corner the origin.</summary>
    internal SKShader? Pattern
    {
        get
        {
            var image = Drawable;
            if (image == null) return null;
            if (ReferenceEquals(image, patternSource)) return pattern;
            Gpu.Release(pattern);
            patternSource = image;
            using var part = Area.Width == Picture.Width && Area.Height == Picture.Height ? null : Picture.Cut(Area);
            return pattern = Gpu.Hold((part?.Drawable ?? image).ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Sampling));
        }
    }

    /// <summary>The whole picture once, its margin included; its pixels are the units, its top left corner the origin.</summary>
    internal SKShader? Whole
    {
        get
        {
            var image = Drawable;
            if (image == null) return null;
            if (ReferenceEquals(image, wholeSource)) return whole;
            Gpu.Release(whole);
            wholeSource = image;
            return whole = Gpu.Hold(image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Sampling));
        }
    }

    ~Sprite()
    {
        Gpu.Release(pattern);
        Gpu.Release(whole);
    }

    // The nearest of the smaller copies: mixing two of them costs twice as much where the processor draws.
    private static SKSamplingOptions Sampling => new(SKFilterMode.Linear, SKMipmapMode.Nearest);
}
