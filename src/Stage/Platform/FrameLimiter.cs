using Stage.Frame;

namespace Stage.Platform;

/// <summary>
/// Holds the frames to a rate and keeps taking in input while it waits, so that every press is stamped when it happens.
/// </summary>
public sealed class FrameLimiter(AppWindow window)
{
    private const long SwapMargin = 3 * PlatformClock.Millisecond;

    /// <summary>Short enough that a picture which changes by itself does so in time.</summary>
    private const long RestingPeriod = 50 * PlatformClock.Millisecond;

    /// <summary>Enough for soft motions of small things.</summary>
    private const float GentleRate = 30;

    private long started;
    private long due;
    private long usualWork;

    /// <summary>Frames a second without vertical sync; 0 runs as fast as the machine can.</summary>
    public float FrameRate { get; set; } = 240;

    /// <summary>Returns as soon as there is input or work from another thread, or else when a game at rest should look at its clocks.</summary>
    public void Rest()
    {
        due = PlatformClock.Now + RestingPeriod;
        MainQueue.Sleeper = AppWindow.Wake;
        window.PumpInput();
        while (window.Input.IsEmpty && MainQueue.IsEmpty && due - PlatformClock.Now is var left and > 0)
            window.WaitForInput((int)(left / PlatformClock.Millisecond) + 1);
        MainQueue.Sleeper = null;
        due = started = PlatformClock.Now;
    }

    /// <summary>Call after the picture is shown: returns when the next frame should begin, with fresh input.</summary>
    /// <param name="drawn">When the drawing had ended and the swap began.</param>
    /// <param name="isGentle">Leaves out frames until there is input.</param>
    public void WaitForNextFrame(long drawn, bool isGentle = false)
    {
        var shown = PlatformClock.Now;
        var swapWaited = window.VerticalSync && shown - drawn > PlatformClock.Millisecond / 2;
        var rate = window.VerticalSync ? window.RefreshRate : FrameRate;
        var period = rate > 0 ? (long)(PlatformClock.Second / rate) : 0;
        if (isGentle)
            period *= Math.Max(1, (long)MathF.Round(rate / GentleRate));

        if (swapWaited)
        {
            // The swap returned with the monitor's beat and would sleep until the next one with its ears closed.
            // So the sleep is moved here, before the frame, which also shows the player a fresher state.
            var work = drawn - started;
            usualWork = Math.Max(work, usualWork - usualWork / 32);
            due = shown + period - usualWork - SwapMargin;
        }
        else
        {
            due = Math.Max(due + period, shown - period);
        }

        while (due - PlatformClock.Now is var left and > PlatformClock.Millisecond)
        {
            window.WaitForInput((int)(left / PlatformClock.Millisecond));
            if (isGentle && !window.Input.IsEmpty)
                due = PlatformClock.Now;
        }
        if (due - PlatformClock.Now is var rest and > 0)
            PlatformClock.Sleep(rest);

        window.PumpInput();
        started = PlatformClock.Now;
    }
}
