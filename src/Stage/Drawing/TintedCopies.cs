using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A picture in the few colours that it is shown in again and again, so that the processor need not mix them in every frame.</summary>
/// <remarks>As light it is a shader, whose pixels have their colour but no opacity: they add to what lies behind and hide nothing of it.</remarks>
sealed class TintedCopies(SKImage original) : IDisposable
{
    private const int Most = 3;

    /// <summary>A colour that changes all the time would fill the memory with copies.</summary>
    private const int WorthAfter = 20;

    /// <summary>Pixels that are coloured without holding up the frame; larger pictures are coloured aside.</summary>
    private const int AtOnce = 256 * 256;

    /// <summary>Pixels that are worth their memory.</summary>
    private const int Largest = 1024 * 1024;

    private readonly (uint Colour, bool IsLight, int Uses, Task<SKObject>? Copy)[] copies = new (uint, bool, int, Task<SKObject>?)[Most];
    private int oldest;

    /// <summary>Null until the colour has proved to last.</summary>
    internal SKObject? Find(uint colour, bool isLight)
    {
        if (original.Width * original.Height > Largest) return null;
        foreach (ref var it in copies.AsSpan())
        {
            if (it.Colour != colour || it.IsLight != isLight) continue;
            if (it.Copy == null && ++it.Uses >= WorthAfter) it.Copy = Copy(colour, isLight);
            return Ready(it.Copy);
        }
        ref var next = ref copies[oldest++ % Most];
        Ready(next.Copy)?.Dispose();
        next = (colour, isLight, 1, null);
        return null;
    }

    public void Dispose()
    {
        foreach (var it in copies) Ready(it.Copy)?.Dispose();
    }

    private static SKObject? Ready(Task<SKObject>? copy) => copy is { IsCompletedSuccessfully: true } ? copy.Result : null;

    private Task<SKObject> Copy(uint colour, bool isLight)
    {
        var info = Picture.Info(original.Width, original.Height);
        // It keeps the pixels, whatever becomes of the original meanwhile.
        var pixels = original.ToShader();
        return info.Width * info.Height > AtOnce && Art.IsRedrawnAside
            ? Task.Run(() => Coloured(pixels, info, colour, isLight))
            : Task.FromResult(Coloured(pixels, info, colour, isLight));
    }

    private static SKObject Coloured(SKShader pixels, SKImageInfo info, uint colour, bool isLight)
    {
        using var surface = SKSurface.Create(info);
        using var filter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.Modulate);
        using var paint = new SKPaint { Shader = pixels, ColorFilter = filter, BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawPaint(paint);
        pixels.Dispose();
        if (!isLight) return surface.Snapshot();
        using (var map = surface.PeekPixels())
            foreach (ref var pixel in map.GetPixelSpan<uint>()) pixel &= 0xffffff;
        using var image = surface.Snapshot();
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
    }
}
