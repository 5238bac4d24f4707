using System.Collections.Concurrent;
using SkiaSharp;

namespace Stage.Drawing;

/// <summary>
/// The one OpenGL context, where there is one. Textures may only be made and released on the thread that draws,
/// while pictures are loaded and dropped on any: this is where both meet.
/// </summary>
static class Gpu
{
    private static readonly ConcurrentQueue<IDisposable> dropped = new();
    private static readonly HashSet<IDisposable> held = new(ReferenceEqualityComparer.Instance);
    private static int drawingThread;

    internal static GRContext? Context { get; private set; }

    internal static bool CanUpload => Context != null && Environment.CurrentManagedThreadId == drawingThread;

    internal static void Open(GRContext context)
    {
        if (Context != null) throw new InvalidOperationException("There is an OpenGL display already; dispose of it first.");
        Context = context;
        // All art of the game fits: what does not is thrown out and copied anew in every frame.
        context.SetResourceCacheLimit(512 << 20);
        drawingThread = Environment.CurrentManagedThreadId;
    }

    /// <summary>
    /// Keeps an object of the graphics card from the collector, which would release it on a thread of its own.
    /// Whoever made it gives it back through <see cref="Release"/>, at the latest when he is collected himself.
    /// </summary>
    internal static T? Hold<T>(T? made) where T : class, IDisposable
    {
        if (made == null || Context == null) return made;
        lock (held) held.Add(made);
        return made;
    }

    /// <summary>Ends all drawing: whatever is still on the card goes with it.</summary>
    internal static void Close()
    {
        ReleaseDropped();
        foreach (var made in held.ToArray()) Free(made);
        Context?.Dispose();
        Context = null;
    }

    /// <summary>Releases an object of the graphics card now, or with the next frame when called on another thread.</summary>
    internal static void Release(IDisposable? made)
    {
        if (made == null) return;
        if (Context == null || Environment.CurrentManagedThreadId == drawingThread) Free(made);
        else dropped.Enqueue(made);
    }

    internal static void ReleaseDropped()
    {
        while (dropped.TryDequeue(out var made)) Free(made);
    }

    private static void Free(IDisposable made)
    {
        lock (held) held.Remove(made);
        made.Dispose();
    }
}
