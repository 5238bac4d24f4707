using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// The window's pixels on the graphics card. Each swap loses them, so frames that change little are drawn on a copy that stays.
/// </summary>
sealed class CardPixels : IDisposable
{
    private readonly GRBackendRenderTarget target;
    private readonly SKSurface window;
    private SKSurface? kept;
    private bool isKept;

    internal CardPixels(int width, int height)
    {
        const uint rgba8 = 0x8058;
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, rgba8));
        window = SKSurface.Create(Gpu.Context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException($"Skia cannot draw on {width} x {height} pixels.");
    }

    /// <summary>For what is drawn without a recording.</summary>
    internal SKCanvas Canvas
    {
        get
        {
            isKept = false;
            return window.Canvas;
        }
    }

    /// <param name="changed">Where the frame differs from the last one; one that shows nothing new is only kept, for those that follow.</param>
    internal void Draw(Recording frame, ReadOnlySpan<PixelArea> changed)
    {
        if (changed is [var only] && only.Size == target.Width * target.Height) frame.DrawOn(Canvas);
        else if (changed.IsEmpty && isKept) return;
        else
        {
            Keep(frame, changed);
            if (!changed.IsEmpty) window.Canvas.DrawSurface(kept, 0, 0);
        }
        Gpu.Context!.Flush();
    }

    internal SKImage Copy()
    {
        using var image = (isKept ? kept! : window).Snapshot();
        return image.ToRasterImage(true);
    }

    public void Dispose()
    {
        kept?.Dispose();
        window.Dispose();
        target.Dispose();
    }

    private void Keep(Recording frame, ReadOnlySpan<PixelArea> changed)
    {
        kept ??= SKSurface.Create(Gpu.Context, true, new SKImageInfo(target.Width, target.Height, SKColorType.Rgba8888))
            ?? throw new InvalidOperationException($"The graphics card has no room for {target.Width} x {target.Height} pixels.");
        if (!isKept) frame.DrawOn(kept.Canvas);
        else
            foreach (var area in changed)
            {
                kept.Canvas.Save();
                kept.Canvas.ClipRect(new SKRect(area.Left, area.Top, area.Right, area.Bottom));
                frame.DrawOn(kept.Canvas);
                kept.Canvas.Restore();
            }
        isKept = true;
    }
}
