using SkiaSharp;

namespace Stage.Drawing;

/// <summary>Colours that a text runs through, evenly spaced: from the bottom up, or from left to right. Use one for one text.</summary>
public sealed class TextGradient(Tint[] colours, bool isHorizontal = false)
{
    private static int made;

    private SKShader? shader;
    private SKPoint from, to;

    /// <summary>No other gradient has or had the same.</summary>
    internal int Number { get; } = Interlocked.Increment(ref made);

    /// <summary>For letters between two corners, in the coordinates that text is drawn in (y downwards).</summary>
    internal SKShader ShaderFor(float left, float top, float right, float bottom)
    {
        var (start, end) = isHorizontal ? (new SKPoint(left, top), new SKPoint(right, top)) : (new SKPoint(left, bottom), new SKPoint(left, top));
        if (shader != null && start == from && end == to) return shader;
        Gpu.Release(shader);
        (from, to) = (start, end);
        return shader = SKShader.CreateLinearGradient(start, end, Array.ConvertAll(colours, colour => colour.Sk), SKShaderTileMode.Clamp);
    }
}
