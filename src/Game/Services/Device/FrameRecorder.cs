namespace Game.Services;

/// <summary>Measures the frame rate in groups of frames, and notices when one falls below those before it.</summary>
public sealed class FrameRecorder(FPSConfig config)
{
    private readonly float[] buffer = new float[Math.Max(1, config.windowSize)];
    private readonly List<float> fpsHistory = [];
    private float sum;
    private int next;
    private bool isDropping;
    private float groupSeconds;
    private int groupFrames;

    /// <summary>A group was much slower than those before it: told once until it is over.</summary>
    public event Action? onFPSDrop;

    public float lastFPS { get; private set; }

    public float minFPS { get; private set; } = -1;

    public float maxFPS { get; private set; } = -1;

    public float avgFPS => duration > 0 ? framesCount / duration : -1;

    public int framesCount { get; private set; }

    public float duration { get; private set; }

    /// <summary>Slow groups, and how often they began.</summary>
    public int totalDrop { get; private set; }

    public int isoDrop { get; private set; }

    /// <returns>Whether the frame ended a group: <see cref="lastFPS"/> is new.</returns>
    public bool UpdateFrame(float seconds)
    {
        framesCount++;
        duration += seconds;
        groupSeconds += seconds;
        if (++groupFrames < config.frameGroup)
            return false;
        lastFPS = groupFrames / groupSeconds;
        (groupFrames, groupSeconds) = (0, 0);
        if (minFPS < 0)
            Begin(lastFPS);
        else
            Compare(lastFPS);
        fpsHistory.Add(lastFPS);
        return true;
    }

    /// <summary>The rate that this share of the groups reached.</summary>
    public float GetFpsPercentile(float percentile)
    {
        if (fpsHistory.Count == 0)
            return 0;
        fpsHistory.Sort(static (a, b) => b.CompareTo(a));
        return fpsHistory[Math.Clamp((int)MathF.Round(fpsHistory.Count * percentile) - 1, 0, fpsHistory.Count - 1)];
    }

    private void Begin(float rate)
    {
        minFPS = maxFPS = rate;
        Array.Fill(buffer, rate);
        sum = rate * buffer.Length;
    }

    private void Compare(float rate)
    {
        minFPS = Math.Min(minFPS, rate);
        maxFPS = Math.Max(maxFPS, rate);
        sum += rate - buffer[next];
        buffer[next] = rate;
        next = (next + 1) % buffer.Length;
        var isSlow = rate < sum / buffer.Length * (1 - config.deviation);
        if (isSlow)
            totalDrop++;
        if (isSlow && !isDropping)
        {
            isoDrop++;
            GDKUtils.SafeInvoke(onFPSDrop);
        }
        isDropping = isSlow;
    }
}
