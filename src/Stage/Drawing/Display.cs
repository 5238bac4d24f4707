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
    private readonly Recording recording = new();
    private readonly Patches changed = new();
    private CardPixels? card;
    private Strips? strips;
    private Painter? painter;
    private Marks shown = null!, marks = null!;

    /// <summary>Pixels of a change so small that looking for it first pays.</summary>
    private int little;
    private bool isLost;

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

    /// <summary>Off while nobody can see the window: frames are then not drawn.</summary>
    public bool IsSeen { get; set; } = true;

    /// <summary>On for frames that come faster than anyone could see them: those are not drawn either.</summary>
    public bool IsHurried { get; set; }

    /// <summary>Whether the last frame drew a picture: one that shows the same as the one before is left out.</summary>
    public bool HasDrawn { get; private set; }

    /// <summary>Where the last frame drew: only what lies there may have changed.</summary>
    public ReadOnlySpan<PixelArea> Changed => HasDrawn ? changed.Areas : default;

    /// <summary>How much of the display the last frame drew, from 0 to 1.</summary>
    public float ChangedShare => HasDrawn ? changed.Size / (float)(Width * Height) : 0;

    /// <summary>Made when it is first asked for: Skia then lists the system's fonts, which takes longer than opening the window.</summary>
    public Painter Painter => painter ??= new Painter();

    /// <summary>Raised with all that a frame draws, whatever part of it was new.</summary>
    internal event Action<Recording>? Recorded;

    /// <summary>Call it on the drawing thread when the window has another size in pixels.</summary>
    public void Resize(int width, int height)
    {
        width = Math.Max(1, width);
        height = Math.Max(1, height);
        if ((card != null || strips != null) && width == Width && height == Height) return;
        (Width, Height) = (width, height);
        Letterbox = new Letterbox(width, height);
        DropPixels();
        (shown, marks) = (new Marks(width, height), new Marks(width, height));
        little = width * height / 8;
        Redraw();
        if (openGl) card = new CardPixels(width, height);
        else strips = new Strips(width, height);
    }

    /// <summary>Has the next frame drawn even when it shows nothing new: the window lost what it showed.</summary>
    public void Redraw() => isLost = true;

    /// <summary>Passes over a frame that nobody would see.</summary>
    internal void Skip()
    {
        Gpu.ReleaseDropped();
        HasDrawn = false;
    }

    /// <summary>Draws a frame, from black.</summary>
    /// <param name="views">Draws all that is seen, in pixels of the phone. Called twice in a frame, it must do the same.</param>
    public void Draw(Action<Painter> views)
    {
        // While little moves, a frame is first gone through for what differs, and then only that is taken down.
        if (strips == null || isLost || changed.Size > little)
        {
            views(Begin());
            End();
            return;
        }

        BeginFrame();
        marks.Clear();
        Painter.Look(Letterbox.ToWindow, marks);
        views(Painter);
        Painter.End();
        Compare();
        if (HasDrawn)
        {
            TakeDown(views, changed);
            strips.Draw(recording, changed.Areas);
        }
        if (Recorded != null)
        {
            var everything = new Patches();
            everything.Set(marks.Whole);
            TakeDown(views, everything);
            Recorded(recording);
        }
        recording.Drop();
    }

    /// <summary>Starts a frame in black and gives what draws it, in pixels of the phone.</summary>
    public Painter Begin()
    {
        BeginFrame();
        marks.Clear();
        Painter.Begin(BeginRecording(), Letterbox.ToWindow, marks);
        return Painter;
    }

    /// <summary>Lays one picture over the whole phone, and needs nothing else for it: the quickest first frame.</summary>
    public void Fill(Picture picture)
    {
        Redraw();
        var canvas = strips?.Canvas ?? card!.Canvas;
        canvas.Clear(SKColors.Black);
        var area = SKRect.Create(Letterbox.Left, Letterbox.Top, Letterbox.PhoneWidth * Letterbox.Scale, Letterbox.PhoneHeight * Letterbox.Scale);
        if (picture.Drawable is { } image) canvas.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
        if (openGl) Gpu.Context!.Flush();
    }

    /// <summary>Ends the frame. The window shows it when its buffers are swapped, or takes <see cref="Pixels"/>.</summary>
    public void End()
    {
        Painter.End();
        recording.End();
        Compare();
        card?.Draw(recording, changed.Areas);
        if (HasDrawn) strips?.Draw(recording, changed.Areas);
        Recorded?.Invoke(recording);
        // A picture still in use could not be painted anew in its place.
        recording.Drop();
    }

    /// <summary>The frame in memory, the top row first: blue, green, red and alpha, a byte each. Empty on OpenGL.</summary>
    public ReadOnlySpan<byte> Pixels => strips == null ? default : strips.Pixels;

    /// <summary>A copy of the frame as it is seen.</summary>
    public Picture Capture() => new(strips?.Copy() ?? card!.Copy());

    public void Dispose()
    {
        painter?.Dispose();
        recording.Dispose();
        DropPixels();
        if (openGl) Gpu.Close();
    }

    private static void BeginFrame()
    {
        Gpu.ReleaseDropped();
        TintedCopies.Frame++;
    }

    private SKCanvas BeginRecording()
    {
        var canvas = recording.Begin(Width, Height);
        canvas.Clear(SKColors.Black);
        var scale = Letterbox.Scale;
        if (Letterbox.Left > 0 || Letterbox.Top > 0)
            canvas.ClipRect(SKRect.Create(Letterbox.Left, Letterbox.Top, MathF.Round(Letterbox.PhoneWidth * scale), MathF.Round(Letterbox.PhoneHeight * scale)));
        return canvas;
    }

    /// <summary>Takes down what touches some parts of the frame.</summary>
    private void TakeDown(Action<Painter> views, Patches parts)
    {
        Painter.Begin(BeginRecording(), Letterbox.ToWindow, marks.Whole, parts);
        views(Painter);
        Painter.End();
        recording.End();
    }

    /// <summary>Finds where the frame differs from the one that is shown.</summary>
    private void Compare()
    {
        changed.Find(shown.All, marks.All);
        // Much of the picture in pieces would take longer than all of it.
        if (isLost || changed.Size > Width * Height / 2) changed.Set(marks.Whole);
        (isLost, shown, marks) = (false, marks, shown);
        HasDrawn = changed.Size > 0;
    }

    private void DropPixels()
    {
        strips?.Dispose();
        card?.Dispose();
    }
}
