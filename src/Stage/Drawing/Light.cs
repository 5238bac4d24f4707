using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A picture whose pixels have their colour but no opacity: laid over others, they add to them and hide nothing.</summary>
sealed class Light : IDisposable
{
    /// <summary>Pixels of the least picture that is worth an outline.</summary>
    private const int Large = 128 * 128;

    /// <summary>Rows that share their part of the outline, for each picture.</summary>
    private const int Bands = 20;

    /// <summary>Pixels around one that it shines on when the picture is drawn larger or smaller.</summary>
    private const int Reach = 2;

    /// <param name="picture">What was drawn last on a surface of its own.</param>
    internal Light(SKSurface picture)
    {
        using (var map = picture.PeekPixels())
        {
            var pixels = map.GetPixelSpan<uint>();
            foreach (ref var pixel in pixels) pixel &= 0xffffff;
            if (pixels.Length >= Large) Outline = Trace(pixels, map.Width, map.Height);
        }
        using var image = picture.Snapshot();
        Area = new SKRect(0, 0, image.Width, image.Height);
        Shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
    }

    internal SKRect Area { get; }

    /// <summary>Its pixels are the units.</summary>
    internal SKShader Shader { get; }

    /// <summary>Leaves out what is dark; null where that is little.</summary>
    internal SKPath? Outline { get; }

    public void Dispose()
    {
        Shader.Dispose();
        Outline?.Dispose();
    }

    private static SKPath? Trace(ReadOnlySpan<uint> pixels, int width, int height)
    {
        using var outline = new SKPathBuilder();
        var band = (height + Bands - 1) / Bands;
        var lit = new uint[width];
        var size = 0;
        for (var top = 0; top < height; top += band)
        {
            var bottom = Math.Min(top + band, height);
            Array.Clear(lit);
            for (var row = top; row < bottom; row++)
            for (var x = 0; x < width; x++) lit[x] |= pixels[row * width + x];
            for (int from = 0, to; from < width; from = to)
            {
                if (lit[from] == 0)
                {
                    to = from + 1;
                    continue;
                }
                // Gaps that are narrower than the band is high are not worth an edge.
                to = from + 1;
                for (var x = to; x < width && x - to < band; x++)
                    if (lit[x] != 0) to = x + 1;
                outline.AddRect(new SKRect(from - Reach, top - Reach, to + Reach, bottom + Reach));
                size += (to - from) * (bottom - top);
            }
        }
        return size < pixels.Length * 0.7f ? outline.Detach() : null;
    }
}
