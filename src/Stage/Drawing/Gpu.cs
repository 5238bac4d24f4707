using System.Collections.Concurrent;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// The one OpenGL context, where there is one. Textures may only be made and released on the thread that draws,
/// while pictures are loaded and dropped on any: this is where both meet.
/// </summary>
static class Gpu
{
    private static readonly ConcurrentQueue<IDisposable> Dropped = new();
    private static int drawingThread;

    internal static GRContext? Context { get; private set; }

    internal static bool CanUpload => Context != null && Environment.CurrentManagedThreadId == drawingThread;

    internal static void Open(GRContext context)
    {
        if (Context != null) throw new InvalidOperationException("There is an OpenGL display already; dispose of it first.");
        Context = context;
        drawingThread = Environment.CurrentManagedThreadId;
    }

    internal static void Close()
    {
        ReleaseDropped();
        Context?.Dispose();
        Context = null;
    }

    /// <summary>Releases an object of the graphics card now, or with the next frame when called on another thread.</summary>
    internal static void Release(IDisposable? texture)
    {
        if (texture == null) return;
        if (Context == null || Environment.CurrentManagedThreadId == drawingThread) texture.Dispose();
        else Dropped.Enqueue(texture);
    }

    internal static void ReleaseDropped()
    {
        while (Dropped.TryDequeue(out var texture)) texture.Dispose();
    }
}
