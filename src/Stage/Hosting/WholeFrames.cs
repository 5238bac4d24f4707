using System.Runtime.InteropServices;
using Stage.Drawing;

namespace Stage.Hosting;

/// <summary>Draws each frame of a display whole beside it, to find what a display that draws only what changed has left behind.</summary>
public sealed class WholeFrames : IDisposable
{
    private readonly Display display;
    private readonly Strips strips;
    private readonly PixelArea[] everything;
    private int[] before = [];

    public WholeFrames(Display display)
    {
        this.display = display;
        strips = new Strips(display.Width, display.Height);
        everything = [new PixelArea(0, 0, display.Width, display.Height)];
        display.Recorded += Draw;
    }

    /// <summary>
    /// Pixels that changed with the last frame outside of what the display drew. Ask after every frame; the first has none before it.
    /// </summary>
    public int CountMissed()
    {
        var now = MemoryMarshal.Cast<byte, int>(strips.Pixels);
        var parts = display.Changed;
        var missed = 0;
        for (var i = 0; i < before.Length; i++)
            if (before[i] != now[i] && !Holds(parts, i % display.Width, i / display.Width)) missed++;
        before = now.ToArray();
        return missed;
    }

    /// <summary>How far the display is from the whole frame. A curve that is cut where a part ends may be rounded otherwise.</summary>
    public PictureDifference Difference()
    {
        using Picture shown = display.Capture(), whole = new(strips.Copy());
        return PictureDifference.Between(shown, whole);
    }

    public void Dispose()
    {
        display.Recorded -= Draw;
        strips.Dispose();
    }

    private void Draw(Recording frame) => strips.Draw(frame, everything);

    private static bool Holds(ReadOnlySpan<PixelArea> parts, int x, int y)
    {
        foreach (var part in parts)
            if (part.Contains(x, y)) return true;
        return false;
    }
}
