using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// What a frame is drawn on: an OpenGL window, or pixels in memory where there is no graphics card and in tests.
/// The virtual phone is fitted into it; nothing is drawn on the bars beside it.
/// </summary>
public sealed class Display : IDisposable
{
    private readonly bool openGl;
    private SKSurface? surface;
    private GRBackendRenderTarget? target;
    private Painter? painter;

    private Display(int width, int height, bool openGl)
    {
        this.openGl = openGl;
        Resize(width, height);
    }

    /// <summary>Draws in the window whose OpenGL context is current on this thread. Ask for 8 stencil bits when making it.</summary>
    public static Display OnOpenGl(int width, int height)
    {
        using var calls = GRGlInterface.Create() ?? throw new InvalidOperationException("No OpenGL context is current, or it is too old.");
        Gpu.Open(GRContext.CreateGl(calls) ?? throw new InvalidOperationException("Skia cannot draw with this OpenGL driver."));
        return new Display(width, height, true);
    }

    /// <summary>Draws in memory.</summary>
    public static Display InMemory(int width, int height) => new(width, height, false);

    public bool IsOpenGl => openGl;

    public int Width { get; private set; }

    public int Height { get; private set; }

    public Letterbox Letterbox { get; private set; }

    /// <summary>Made when it is first asked for: Skia then lists the system's fonts, which takes longer than opening the window.</summary>
    public Painter Painter => painter ??= new Painter();

    /// <summary>Call it on the drawing thread when the window has another size in pixels.</summary>
    public void Resize(int width, int height)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        if (surface != null && width == Width && height == Height) return;
        (Width, Height) = (width, height);
        Letterbox = new Letterbox(width, height);
        surface?.Dispose();
        target?.Dispose();
        if (openGl)
        {
            const uint rgba8 = 0x8058;
            target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, rgba8));
            surface = SKSurface.Create(Gpu.Context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        }
        else surface = SKSurface.Create(Picture.Info(width, height));
        if (surface == null) throw new InvalidOperationException($"Skia cannot draw on {width} x {height} pixels.");
    }

    /// <summary>Starts a frame in black and gives what draws it, in pixels of the phone.</summary>
    public Painter Begin()
    {
        Gpu.ReleaseDropped();
        var canvas = surface!.Canvas;
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        canvas.Save();
        var scale = Letterbox.Scale;
        if (Letterbox.Left > 0 || Letterbox.Top > 0)
            canvas.ClipRect(SKRect.Create(Letterbox.Left, Letterbox.Top, MathF.Round(Letterbox.PhoneWidth * scale), MathF.Round(Letterbox.PhoneHeight * scale)));
        Painter.Begin(canvas, Letterbox.ToWindow);
        return Painter;
    }

    /// <summary>Lays one picture over the whole phone, and needs nothing else for it: the quickest first frame.</summary>
    public void Fill(Picture picture)
    {
        var canvas = surface!.Canvas;
        canvas.Clear(SKColors.Black);
        var area = SKRect.Create(Letterbox.Left, Letterbox.Top, Letterbox.PhoneWidth * Letterbox.Scale, Letterbox.PhoneHeight * Letterbox.Scale);
        if (picture.Drawable is { } image) canvas.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
        if (openGl) Gpu.Context!.Flush();
    }

    /// <summary>Ends the frame. The window shows it when its buffers are swapped, or takes <see cref="Pixels"/>.</summary>
    public void End()
    {
        Painter.End();
        surface!.Canvas.Restore();
        if (openGl) Gpu.Context!.Flush();
    }

    /// <summary>The frame in memory, the top row first: blue, green, red and alpha, a byte each. Empty on OpenGL.</summary>
    public unsafe ReadOnlySpan<byte> Pixels
    {
        get
        {
            if (openGl) return default;
            pixmap ??= new SKPixmap();
            return surface!.PeekPixels(pixmap) ? new ReadOnlySpan<byte>((void*)pixmap.GetPixels(), Width * Height * 4) : default;
        }
    }

    private SKPixmap? pixmap;

    /// <summary>A copy of the frame as it is seen.</summary>
    public Picture Capture()
    {
        var image = surface!.Snapshot();
        if (!openGl) return new Picture(image);
        using (image) return new Picture(image.ToRasterImage(true));
    }

    public void Dispose()
    {
        painter?.Dispose();
        pixmap?.Dispose();
        surface?.Dispose();
        target?.Dispose();
        if (openGl) Gpu.Close();
    }
}
