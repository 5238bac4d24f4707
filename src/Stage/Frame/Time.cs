namespace Stage.Frame;

/// <summary>The time of the current frame, handed in by whoever runs the frames: a window, or a test.</summary>
/// <remarks>Game time stands still while <see cref="Scale"/> is 0; real time never does.</remarks>
public static class Time
{
    private const int SmoothedFrames = 8;
    private static readonly float[] recent = new float[SmoothedFrames];

    /// <summary>Seconds of game time since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Seconds of real time since the start.</summary>
    public static double RealNow { get; private set; }

    /// <summary>Game seconds that this frame covers.</summary>
    public static float Delta { get; private set; }

    /// <summary>Real seconds that this frame covers.</summary>
    public static float RealDelta { get; private set; }

    /// <summary>Game seconds a frame, averaged over the last few.</summary>
    public static float SmoothDelta { get; private set; }

    /// <summary>How fast game time runs: 1 as real time, 0 not at all.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Number of the current frame, from 1.</summary>
    public static long FrameCount { get; private set; }

    /// <summary>Length of a step of <see cref="Nodes.Component.FixedUpdate"/>.</summary>
    public static float FixedDelta { get; set; } = 0.02f;

    /// <summary>Game time never advances by more than this in one frame, however long the frame took.</summary>
    public static float LongestDelta { get; set; } = 1f / 3;

    internal static void Advance(double realSeconds)
    {
        FrameCount++;
        RealDelta = (float)realSeconds;
        RealNow += realSeconds;
        var step = Math.Min(realSeconds, LongestDelta) * Scale;
        Delta = (float)step;
        Now += step;

        recent[FrameCount % SmoothedFrames] = Delta;
        var known = (int)Math.Min(FrameCount, SmoothedFrames);
        var sum = 0f;
        for (var i = 0; i < known; i++)
            sum += recent[(FrameCount - i) % SmoothedFrames];
        SmoothDelta = sum / known;
    }

    internal static void Reset()
    {
        Now = RealNow = 0;
        Delta = RealDelta = SmoothDelta = 0;
        Scale = 1;
        FrameCount = 0;
        FixedDelta = 0.02f;
        LongestDelta = 1f / 3;
        Array.Clear(recent);
    }
}
