using System.Runtime.InteropServices;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>Pixels in memory that several threads draw at once, a strip at a time. They stay, so that a frame may draw only a part of them.</summary>
sealed unsafe class Strips : IDisposable
{
    /// <summary>More strips than threads, since one full of effects takes longer than one of night sky.</summary>
    private const int StripsEach = 2;

    /// <summary>In strips.</summary>
    private const int LittleWork = 2;

    private readonly byte* pixels;
    private readonly SKSurface[] surfaces;
    private readonly PixelArea[] strips;
    private readonly int size;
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
        strips = new PixelArea[(surfaces.Length == 1 ? 1 : surfaces.Length * StripsEach) + Patches.Most];
        size = width * height / (strips.Length - Patches.Most) + width;
        work = DrawStrip;
        surfaces[0].Canvas.Clear(SKColors.Black);
    }

    private readonly Action<int, int> work;

    internal int Width { get; }

    internal int Height { get; }

    internal ReadOnlySpan<byte> Pixels => new(pixels, Width * Height * 4);

    /// <summary>For what is drawn without a recording.</summary>
    internal SKCanvas Canvas => surfaces[0].Canvas;

    /// <summary>Draws what lies in these areas, and leaves the rest as it is.</summary>
    internal void Draw(Recording frame, ReadOnlySpan<PixelArea> areas)
    {
        this.frame = frame;
        int count = 0, pixels = 0;
        foreach (var area in areas) pixels += area.Size;
        // Waking the others takes longer than drawing a little alone.
        var isLittle = pixels < LittleWork * size;
        foreach (var area in areas)
        {
            var parts = isLittle ? 1 : (area.Size + size - 1) / size;
            for (var i = 0; i < parts; i++)
                strips[count++] = PixelArea.Between(area.Left, area.Top + area.Height * i / parts, area.Right, area.Top + area.Height * (i + 1) / parts);
        }
        if (!isLittle) Crew.Run(count, work);
        else for (var i = 0; i < count; i++) DrawStrip(i, 0);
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
        canvas.Save();
        var area = strips[strip];
        canvas.ClipRect(new SKRect(area.Left, area.Top, area.Right, area.Bottom));
        frame.DrawOn(canvas);
        canvas.Restore();
    }
}
