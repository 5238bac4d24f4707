using System.Numerics;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>A picture that can be drawn into again and again, by a camera or by hand, and shown like any other through <see cref="Sprite"/>.</summary>
public sealed class PictureTarget : IDisposable
{
    private readonly SKSurface surface;
    private readonly Painter painter = new();
    private readonly int pixelWidth, pixelHeight;
    private bool isDisposed;

    /// <param name="width">In pixels of the phone; it holds as many as the display shows of them.</param>
    /// <param name="isOpaque">Nothing will ever shine through it: it is then shown in half the time where the processor draws.</param>
    public PictureTarget(int width, int height, bool isOpaque = false)
    {
        (Width, Height) = (width, height);
        (pixelWidth, pixelHeight) = (Math.Max(1, (int)MathF.Round(width * Art.Density)), Math.Max(1, (int)MathF.Round(height * Art.Density)));
        var info = Picture.Info(pixelWidth, pixelHeight).WithAlphaType(isOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        surface = Gpu.Hold(Gpu.CanUpload ? SKSurface.Create(Gpu.Context, true, info) : SKSurface.Create(info))
            ?? throw new InvalidOperationException($"No picture of {pixelWidth} x {pixelHeight} pixels can be drawn into.");
        surface.Canvas.Clear(SKColors.Transparent);
        Sprite = new Sprite(new Picture(surface.Snapshot()));
        Show();
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Shows what was drawn last.</summary>
    public Sprite Sprite { get; }

    /// <summary>Clears it and gives what draws in it, in pixels from the bottom left.</summary>
    public Painter Begin(Tint colour)
    {
        // Freed first: a picture still in use would make the surface copy itself.
        Sprite.Picture.Dispose();
        surface.Canvas.Clear(colour.Sk);
        return Continue();
    }

    /// <summary>Gives what draws over all that is there, for pictures that are painted over several frames.</summary>
    public Painter Continue()
    {
        Sprite.Picture.Dispose();
        surface.Canvas.ResetMatrix();
        painter.Begin(surface.Canvas, ToPixels);
        return painter;
    }

    /// <summary>
    /// Paints a large picture without holding up a frame: where the processor draws, it does so on another thread.
    /// The task is over when <see cref="Sprite"/> shows the new picture; nothing else may be drawn here until then.
    /// </summary>
    public async Task Paint(Tint colour, Action<Painter> paint)
    {
        if (Gpu.CanUpload || !Art.IsRedrawnAside)
        {
            paint(Begin(colour));
            End();
            return;
        }

        using var recording = new Recording();
        painter.Begin(recording.Begin(pixelWidth, pixelHeight), ToPixels);
        painter.Clear(colour);
        paint(painter);
        painter.End();
        recording.End();
        Sprite.Picture.Dispose();
        await Task.Run(() =>
        {
            lock (surface)
                if (!isDisposed) recording.DrawOn(surface.Canvas);
        });
        lock (surface)
            if (!isDisposed) Show();
    }

    public void End()
    {
        painter.End();
        Show();
    }

    public void Dispose()
    {
        Sprite.Picture.Dispose();
        painter.Dispose();
        lock (surface)
        {
            isDisposed = true;
            Gpu.Release(surface);
        }
        GC.SuppressFinalize(this);
    }

    ~PictureTarget() => Gpu.Release(surface);

    private Matrix3x2 ToPixels => new(pixelWidth / (float)Width, 0, 0, -pixelHeight / (float)Height, 0, pixelHeight);

    private void Show() =>
        Sprite.Replace(new Picture(surface.Snapshot()), new PixelArea(0, 0, pixelWidth, pixelHeight), new Vector2(Width, Height), pixelWidth / (float)Width, 0);
}
