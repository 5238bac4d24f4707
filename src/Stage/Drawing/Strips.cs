using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>Pixels in memory that several threads draw at once, a strip at a time.</summary>
sealed unsafe class Strips : IDisposable
{
    /// <summary>More strips than threads, since one full of effects takes longer than one of night sky.</summary>
    private const int StripsEach = 3;

    private readonly byte* pixels;
    private readonly SKSurface[] surfaces;
    private readonly int count;
    private Recording frame = null!;

    internal Strips(int width, int height)
    {
        (Width, Height) = (width, height);
        pixels = (byte*)NativeMemory.AlignedAlloc((nuint)(width * 4L * height), 64);
        // Each thread has its own canvas over the whole picture and only a clip of its own, so that a strip
        // gets exactly the pixels that it would have in one piece: the seams cannot be seen.
        surfaces = new SKSurface[Crew.Size];
        for (var i = 0; i < surfaces.Length; i++)
            surfaces[i] = SKSurface.Create(Picture.Info(width, height), (nint)pixels, width * 4)
                ?? throw new InvalidOperationException($"Skia cannot draw on {width} x {height} pixels.");
        count = surfaces.Length == 1 ? 1 : surfaces.Length * StripsEach;
        work = DrawStrip;
        surfaces[0].Canvas.Clear(SKColors.Black);
    }

    private readonly Action<int, int> work;

    internal int Width { get; }

    internal int Height { get; }

    internal ReadOnlySpan<byte> Pixels => new(pixels, Width * Height * 4);

    /// <summary>For what is drawn without a recording.</summary>
    internal SKCanvas Canvas => surfaces[0].Canvas;

    internal void Draw(Recording frame)
    {
        this.frame = frame;
        Crew.Run(count, work);
    }

    internal SKImage Copy() => SKImage.FromPixelCopy(Picture.Info(Width, Height), (nint)pixels, Width * 4);

    public void Dispose()
    {
        foreach (var surface in surfaces) surface.Dispose();
        NativeMemory.AlignedFree(pixels);
    }

    private void DrawStrip(int strip, int thread)
    {
        var canvas = surfaces[thread].Canvas;
        int top = Height * strip / count, bottom = Height * (strip + 1) / count;
        canvas.Save();
        canvas.ClipRect(new SKRect(0, top, Width, bottom));
        frame.DrawOn(canvas);
        canvas.Restore();
    }
}
