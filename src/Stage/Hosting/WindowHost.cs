using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Platform;
using Stage.Pointers;
using Stage.Sound;

namespace Stage.Hosting;

/// <summary>Runs the game in a real window until it quits: input, frame, picture, sound.</summary>
public sealed class WindowHost : IDisposable
{
    /// <summary>A frame longer than this was not the game's doing.</summary>
    private const double HeldUpAfter = 1;

    /// <summary>Seconds after a press in which its answer still moves.</summary>
    private const double UsedFor = 1.5;

    /// <summary>As a share of the window.</summary>
    private const float SmallChange = 0.15f;

    /// <summary>Between the frames that are shown while others hurry by.</summary>
    private const long HurriedPeriod = PlatformClock.Second / 30;

    private readonly AppWindow window;
    private readonly Display display;
    private SoundDevice? sound;
    private readonly FrameLimiter limiter;
    private readonly QuitSignals signals;
    private long lastFrame, shownAt;
    private double usedAt;
    private bool typing;

    private WindowHost(AppWindow window, Display display)
    {
        this.window = window;
        this.display = display;
        limiter = new FrameLimiter(window);
        // Where the processor draws, frames that the monitor does not show would be a waste.
        if (!window.HasOpenGL) limiter.FrameRate = window.RefreshRate;
        Loop.Begin();
        signals = new QuitSignals();
        LostDisplay.Watch(LeaveWithoutWindow);
        Screen.Open(display);
        Art.IsRedrawnAside = true;
        Screen.SizeWanted += window.Resize;
        Loop.Input.Add(TakeInput);
    }

    /// <summary>Frames a second without vertical sync.</summary>
    public float FrameRate
    {
        get => limiter.FrameRate;
        set => limiter.FrameRate = value;
    }

    /// <summary>Seconds that the last frame took, without the wait for the next.</summary>
    public double LastWork { get; private set; }

    /// <summary>Null on a machine without a display, with the reason in <paramref name="problem"/>.</summary>
    public static WindowHost? TryOpen(WindowOptions options, out string problem)
    {
        if (AppWindow.TryOpen(options, out problem) is not { } window)
            return null;
        if (!window.HasOpenGL)
            return new WindowHost(window, Display.InMemory(window.PixelWidth, window.PixelHeight));
        try
        {
            return new WindowHost(window, Display.OnOpenGl(window.PixelWidth, window.PixelHeight));
        }
        catch (InvalidOperationException unusable)
        {
            // The driver offers a context that is too old or broken; the processor draws instead.
            Log.Warning("screen", unusable.Message);
            window.Dispose();
            return TryOpen(options with { DrawOn = DrawOn.Memory }, out problem);
        }
    }

    /// <summary>Opens the system's sound device. Call it once the window shows something: it may take as long as the window did.</summary>
    public void OpenSound() => SoundDevice.Current = sound ??= SoundDevice.Open();

    /// <summary>Shows a picture at once, before anything of the game runs. It stays until the first frame.</summary>
    public void Show(Picture picture)
    {
        display.Fill(picture);
        ShowFrame();
    }

    public void Run()
    {
        OpenSound();
        lastFrame = PlatformClock.Now;
        while (!Loop.IsQuitting)
            RunFrame();
    }

    public void RunFrame()
    {
        var now = PlatformClock.Now;
        var seconds = (now - lastFrame) / (double)PlatformClock.Second;
        lastFrame = now;
        if (seconds > HeldUpAfter)
            SceneTree.Notify(AppNotice.HeldUp);

        display.IsHurried = Loop.IsHurried && now - shownAt < HurriedPeriod;
        Loop.RunFrame(seconds);
        SilentOutput.IsCoarse = Loop.IsCalm || !display.IsSeen;
        var drawn = PlatformClock.Now;
        if (display.HasDrawn) ShowFrame();
        if (!display.IsHurried) shownAt = now;
        LastWork = (PlatformClock.Now - now) / (double)PlatformClock.Second;
        if (Loop.IsHurried) window.PumpInput();
        else if (Loop.IsAtRest || !display.IsSeen) limiter.Rest();
        else limiter.WaitForNextFrame(drawn, IsGentle);
    }

    public void Dispose()
    {
        signals.Dispose();
        Screen.SizeWanted -= window.Resize;
        Screen.Close();
        Loop.Input.Remove(TakeInput);
        sound?.Dispose();
        Art.IsRedrawnAside = false;
        display.Dispose();
        window.Dispose();
    }

    /// <summary>Only small things move, on a screen that says they do so softly, and nobody plays with them.</summary>
    private bool IsGentle => Loop.IsCalm && Time.RealNow - usedAt > UsedFor && display.ChangedShare < SmallChange;

    /// <summary>The frame under way never ends, so everybody is told here, and what saves at the end of the process does.</summary>
    private static void LeaveWithoutWindow()
    {
        Log.Error("screen", "The display has closed the connection");
        Fault.Guard(null, Loop.Quit);
        Environment.Exit(1);
    }

    private void ShowFrame()
    {
        if (window.HasOpenGL)
            window.Swap();
        else
            ShowPixels();
    }

    private unsafe void ShowPixels()
    {
        fixed (byte* pixels = display.Pixels)
            window.ShowPixels((nint)pixels, display.Width, display.Height, display.Width * 4, display.Changed);
    }

    private void TakeInput()
    {
        if (!window.Input.IsEmpty)
        {
            Loop.Stir();
            usedAt = Time.RealNow;
        }
        try
        {
            foreach (var notice in window.Input.Notices)
                Take(notice);
            foreach (ref readonly var pointer in window.Input.Pointers)
                PointerHub.Take(pointer);
            foreach (ref readonly var key in window.Input.Keys)
                Keyboard.Take(key);
            foreach (ref readonly var wheel in window.Input.Wheels)
                PointerHub.Take(wheel);
        }
        finally
        {
            // After a failure too: the same press would come again in every frame.
            window.Input.Clear();
        }

        if (typing == Keyboard.WantsText)
            return;
        typing = Keyboard.WantsText;
        if (typing)
            window.StartTextInput();
        else
            window.StopTextInput();
    }

    private void See()
    {
        display.IsSeen = window.IsSeen;
        display.Redraw();
    }

    private void Take(WindowNotice notice)
    {
        switch (notice)
        {
            case WindowNotice.Resized:
                Screen.Resize(window.PixelWidth, window.PixelHeight);
                // Dragged there and back, the window has the same size and still lost its picture.
                display.Redraw();
                break;
            case WindowNotice.Uncovered or WindowNotice.Covered:
                See();
                break;
            case WindowNotice.FocusGained:
                SceneTree.Notify(AppNotice.FocusGained);
                break;
            case WindowNotice.FocusLost:
                Keyboard.ReleaseAll(PlatformClock.Now);
                SceneTree.Notify(AppNotice.FocusLost);
                break;
            case WindowNotice.Minimised:
                See();
                SceneTree.Notify(AppNotice.Paused);
                Storage.Preferences.Flush();
                break;
            case WindowNotice.Restored:
                See();
                SceneTree.Notify(AppNotice.Resumed);
                break;
            case WindowNotice.LowMemory:
                SceneTree.Notify(AppNotice.LowMemory);
                break;
            case WindowNotice.QuitRequested:
                Loop.Quit();
                break;
        }
    }
}
