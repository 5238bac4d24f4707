namespace Game.Gameplay.Engine;

/// <summary>
/// Tells for how long a frame is seen. Displays change at even intervals, whenever the game came to its work, and one that came too
/// late lets the frame before it stay for another interval or more.
/// </summary>
public sealed class FramePace
{
    private const int Known = 9;

    /// <summary>Part of an interval by which frames may come early or late.</summary>
    private const float Uneven = 0.3f;

    private readonly float[] recent = new float[Known];
    private int next;

    /// <param name="real">Seconds since the frame before.</param>
    public double Step(float real)
    {
        recent[next] = real;
        next = (next + 1) % Known;
        Span<float> sorted = stackalloc float[Known];
        recent.CopyTo(sorted);
        sorted.Sort();
        var interval = sorted[Known / 2];
        if (interval <= 0) return real;
        var seen = Math.Max(1, MathF.Round(real / interval)) * interval;
        return Math.Abs(real - seen) < Uneven * interval ? seen : real;
    }
}
