using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;

namespace Stage.Host;

/// <summary>Runs the game in a window: brings in what the player does, runs the frames and shows them.</summary>
public sealed class GameWindow : IDisposable
{
    private readonly Display display;
    private long lastFrame;

    private GameWindow(AppWindow window, Display display)
    {
        Window = window;
        this.display = display;
        Limiter = new FrameLimiter(window);
        Loop.Begin();
        Controls.Open(window.Input);
        Screen.Open(display);
    }

    public AppWindow Window { get; }

    public FrameLimiter Limiter { get; }

    /// <summary>Opens the window, or answers null on a machine without a display, with the reason in <paramref name="problem"/>.</summary>
    public static GameWindow? TryOpen(WindowOptions options, out string problem)
    {
        var window = AppWindow.TryOpen(options, out problem);
        if (window == null) return null;
        if (!window.HasOpenGL) return new GameWindow(window, Display.InMemory(window.PixelWidth, window.PixelHeight));
        try
        {
            return new GameWindow(window, Display.OnOpenGl(window.PixelWidth, window.PixelHeight));
        }
        catch (InvalidOperationException unusable)
        {
            // The driver offers a context that is too old or broken; the processor draws instead.
            Log.Warning("screen", unusable.Message);
            window.Dispose();
            return TryOpen(options with { OpenGL = false }, out problem);
        }
    }

    /// <summary>Runs until the game quits or the window is closed.</summary>
    public void Run()
    {
        lastFrame = PlatformClock.Now;
        while (!Loop.IsQuitting) RunFrame();
    }

    public void RunFrame()
    {
        foreach (var notice in Window.Input.Notices) Take(notice);
        var now = PlatformClock.Now;
        var passed = lastFrame == 0 ? 0 : now - lastFrame;
        lastFrame = now;
        Loop.RunFrame(passed / (double)PlatformClock.Second);
        var drawn = PlatformClock.Now;
        Show();
        Limiter.WaitForNextFrame(drawn);
    }

    public void Dispose()
    {
        Screen.Close();
        display.Dispose();
        Window.Dispose();
    }

    private unsafe void Show()
    {
        if (Window.HasOpenGL)
        {
            Window.Swap();
            return;
        }
        fixed (byte* pixels = display.Pixels) Window.ShowPixels((nint)pixels, display.Width, display.Height, display.Width * 4);
    }

    private void Take(WindowNotice notice)
    {
        switch (notice)
        {
            case WindowNotice.Resized: Screen.Resize(Window.PixelWidth, Window.PixelHeight); break;
            case WindowNotice.FocusGained: SceneTree.Notify(AppNotice.FocusGained); break;
            case WindowNotice.FocusLost: SceneTree.Notify(AppNotice.FocusLost); break;
            case WindowNotice.Minimised: SceneTree.Notify(AppNotice.Paused); break;
            case WindowNotice.Restored: SceneTree.Notify(AppNotice.Resumed); break;
            case WindowNotice.LowMemory: SceneTree.Notify(AppNotice.LowMemory); break;
            case WindowNotice.QuitRequested: Loop.Quit(); break;
        }
    }
}
