using Stage.Drawing;
using Stage.Hosting;
using Stage.Platform;

namespace Bench;

/// <summary>The game's window for a measurement, which no monitor holds up.</summary>
internal static class BenchWindow
{
    /// <summary>Fails without a display, and where it would be drawn otherwise than asked for.</summary>
    public static WindowHost Open(DrawOn surface = DrawOn.Best)
    {
        var host = WindowHost.TryOpen(new WindowOptions { Title = "bench", VerticalSync = false, DrawOn = surface }, out var problem) ?? throw new InvalidOperationException(problem);
        if (surface == DrawOn.OpenGl && !Screen.Display!.IsOpenGl) throw new InvalidOperationException("There is no OpenGL.");
        return host;
    }
}
