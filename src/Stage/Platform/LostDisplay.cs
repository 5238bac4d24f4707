using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Stage.Platform;

/// <summary>X11 ends a program at once when its display goes away, as at the end of a session. This is the moment to save before.</summary>
internal static unsafe partial class LostDisplay
{
    private static Action? leave;

    /// <param name="onLost">Called on the window's thread, once. Nothing can be shown any more, and the program ends when it returns.</param>
    public static void Watch(Action onLost)
    {
        leave = onLost;
        if (SDL_GetCurrentVideoDriver() == "x11")
            XSetIOErrorHandler(&Leave);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Leave(nint display)
    {
        // Whoever asks the display for something while saving comes here again.
        Interlocked.Exchange(ref leave, null)?.Invoke();
        return 0;
    }
}
