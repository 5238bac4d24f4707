using System.Runtime.InteropServices;
using SDL;
using Stage.Device;
using Stage.Drawing;
using static SDL.SDL3;

namespace Stage.Platform;

/// <summary>
/// The one window of the program, with an OpenGL context where the machine has one.
/// Everything here belongs to the thread that opened it.
/// </summary>
public sealed unsafe partial class AppWindow : IDisposable
{
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private bool verticalSync;

    private AppWindow(SDL_Window* window, SDL_GLContextState* context, bool verticalSync)
    {
        this.window = window;
        this.context = context;
        VerticalSync = verticalSync;
        Measure();
    }

    /// <summary>What came in through the window since the frame last cleared it.</summary>
    public InputQueue Input { get; } = new();

    /// <summary>With a context: draw and call <see cref="Swap"/>. Without one: draw to memory and call <see cref="ShowPixels"/>.</summary>
    public bool HasOpenGL => context != null;

    public int PixelWidth { get; private set; }
    public int PixelHeight { get; private set; }

    /// <summary>False while it is minimised, hidden or wholly covered.</summary>
    public bool IsSeen =>
        (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == 0;

    /// <summary>Pixels to one unit of the desktop: 2 on a display of double density.</summary>
    public float Density { get; private set; } = 1;

    /// <summary>Pictures a second that the monitor shows.</summary>
    public float RefreshRate { get; private set; } = 60;

    /// <summary>Whether <see cref="Swap"/> waits for the monitor. A driver may refuse; then this stays false.</summary>
    public bool VerticalSync
    {
        get => verticalSync;
        set
        {
            var interval = value ? 1 : 0;
            bool accepted = HasOpenGL ? SDL_GL_SetSwapInterval(interval) : SDL_SetWindowSurfaceVSync(window, interval);
            verticalSync = value && accepted;
        }
    }

    /// <summary>
    /// Opens the window, or answers null on a machine without a display, with the reason in <paramref name="problem"/>.
    /// </summary>
    public static AppWindow? TryOpen(WindowOptions options, out string problem)
    {
        problem = "";
        // Touches arrive as touches only: a second, made-up mouse would press everything twice.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
        {
            problem = MissingDisplay.Explain(SDL_GetError());
            return null;
        }

        if (SDL_GetCurrentVideoDriver() is "dummy" or "offscreen")
        {
            problem = $"no display: the video driver is \"{SDL_GetCurrentVideoDriver()}\"";
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            return null;
        }

        var (width, height) = FitToMonitor(options.Aspect);
        SDL_GLContextState* context = null;
        var window = options.DrawOn switch
        {
            DrawOn.OpenGl => OpenWithContext(options.Title, width, height, evenIfSlow: true, out context),
            DrawOn.Best when HasGraphicsCard => OpenWithContext(options.Title, width, height, evenIfSlow: false, out context),
            _ => null,
        };
        // Without a card the system would copy the pixels through OpenGL once more, on the processor.
        if (window == null && SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        if (window == null)
            window = SDL_CreateWindow(options.Title, width, height, CommonFlags);
        if (window == null)
        {
            problem = $"no window: {SDL_GetError()}";
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
            return null;
        }

        Clipboard.Connect(static () => SDL_GetClipboardText() ?? "", static text => SDL_SetClipboardText(text));
        return new AppWindow(window, context, options.VerticalSync);
    }

    public void Resize(int width, int height) => SDL_SetWindowSize(window, width, height);

    /// <summary>Shows what was drawn with OpenGL.</summary>
    public void Swap()
    {
        // The swap may sleep for a while: what happened during the frame gets its stamp first.
        StampInput();
        SDL_GL_SwapWindow(window);
    }

    /// <summary>Shows a picture from memory: four bytes a pixel, in the order blue, green, red, unused.</summary>
    /// <param name="changed">The areas that differ from what it showed last; none for all of it.</param>
    public void ShowPixels(nint pixels, int width, int height, int rowBytes, ReadOnlySpan<PixelArea> changed = default)
    {
        if (HasOpenGL)
            throw new InvalidOperationException("This window draws with OpenGL: call Swap instead.");
        StampInput();
        var screen = SDL_GetWindowSurface(window);
        if (screen == null)
            return;
        var picture = SDL_CreateSurfaceFrom(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888, pixels, rowBytes);
        if (picture == null)
            return;
        // The window may have shrunk since the frame was drawn, and X11 ends a program that shows what lies beyond it.
        var room = new SDL_Rect { w = Math.Min(width, screen->w), h = Math.Min(height, screen->h) };
        var areas = stackalloc SDL_Rect[Math.Max(1, changed.Length)];
        areas[0] = room;
        var count = changed.IsEmpty ? 1 : 0;
        foreach (ref readonly var part in changed)
        {
            var area = new SDL_Rect { x = part.Left, y = part.Top, w = part.Width, h = part.Height };
            if (SDL_GetRectIntersection(&area, &room, &areas[count])) count++;
        }
        for (var i = 0; i < count; i++)
            SDL_BlitSurface(picture, &areas[i], screen, &areas[i]);
        SDL_DestroySurface(picture);
        if (count > 0)
            SDL_UpdateWindowSurfaceRects(window, areas, count);
    }

    public void Dispose()
    {
        if (context != null)
            SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    private const SDL_WindowFlags CommonFlags =
        SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;

    private static SDL_Window* OpenWithContext(string title, int width, int height, bool evenIfSlow, out SDL_GLContextState* context)
    {
        // The second try takes whatever the driver calls its default: old ones know no core profile.
        foreach (var core in (ReadOnlySpan<bool>)[true, false])
        {
            SDL_GL_ResetAttributes();
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
            if (core)
            {
                SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
                SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
                SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
            }

            var window = SDL_CreateWindow(title, width, height, CommonFlags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
            if (window == null)
                continue;
            context = SDL_GL_CreateContext(window);
            var isCurrent = context != null && SDL_GL_MakeCurrent(window, context);
            var isSlow = isCurrent && !evenIfSlow && IsDrawnByProcessor();
            if (isCurrent && !isSlow)
                return window;
            if (context != null)
                SDL_GL_DestroyContext(context);
            SDL_DestroyWindow(window);
            if (isSlow)
                break;
        }

        context = null;
        return null;
    }

    /// <summary>
    /// Linux offers OpenGL without a card too, drawn by the processor, which takes several times as long as our own drawing in
    /// memory. This spares even asking for it.
    /// </summary>
    private static bool HasGraphicsCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidiactl") || File.Exists("/dev/dxg");

    /// <summary>Whether the current context only poses as a graphics card.</summary>
    private static bool IsDrawnByProcessor()
    {
        const uint renderer = 0x1F01;
        var getString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString"u8);
        var name = getString == null ? "" : Marshal.PtrToStringUTF8(getString(renderer)) ?? "";
        return name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("SwiftShader")
            || name.Contains("GDI Generic") || name.Contains("Basic Render");
    }

    private static (int Width, int Height) FitToMonitor(float aspect)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room))
            room = new SDL_Rect { w = 600, h = 1000 };
        // Leaves a little air, and space for the title bar that the system adds.
        var height = Math.Min(room.h * 0.92f - 24, room.w * 0.95f / aspect);
        // In steps in which a phone of 9 to 16 fills the window to the pixel.
        height -= height % 16;
        return ((int)MathF.Round(height * aspect), (int)height);
    }

    private void Measure()
    {
        int width, height;
        if (SDL_GetWindowSizeInPixels(window, &width, &height))
            (PixelWidth, PixelHeight) = (width, height);
        var density = SDL_GetWindowPixelDensity(window);
        if (density > 0)
            Density = density;
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        if (mode != null && mode->refresh_rate > 1)
            RefreshRate = mode->refresh_rate;
    }
}
