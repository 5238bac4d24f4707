using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A picture in the few colours that it is shown in again and again, so that the processor need not mix them in every frame.</summary>
sealed class TintedCopies(SKImage original) : IDisposable
{
    private const int Most = 3;

    /// <summary>A colour that changes all the time would fill the memory with copies.</summary>
    private const int WorthAfter = 20;

    /// <summary>Pixels that are coloured without holding up the frame.</summary>
    private const int Largest = 256 * 256;

    private readonly (uint Colour, int Uses, SKImage? Copy)[] copies = new (uint, int, SKImage?)[Most];
    private int oldest;

    /// <summary>Null until the colour has proved to last.</summary>
    internal SKImage? Find(uint colour)
    {
        if (original.Width * original.Height > Largest) return null;
        foreach (ref var it in copies.AsSpan())
        {
            if (it.Colour != colour) continue;
            if (it.Copy == null && ++it.Uses >= WorthAfter) it.Copy = Colour(colour);
            return it.Copy;
        }
        ref var next = ref copies[oldest++ % Most];
        next.Copy?.Dispose();
        next = (colour, 1, null);
        return null;
    }

    public void Dispose()
    {
        foreach (var it in copies) it.Copy?.Dispose();
    }

    private SKImage Colour(uint colour)
    {
        using var surface = SKSurface.Create(Picture.Info(original.Width, original.Height));
        using var filter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = filter, BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawImage(original, 0, 0, SKSamplingOptions.Default, paint);
        return surface.Snapshot();
    }
}
