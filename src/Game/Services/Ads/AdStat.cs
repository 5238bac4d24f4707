namespace Game.Services;

/// <summary>How often one kind was shown. Only the totals outlive the run; times are real seconds since the start.</summary>
public sealed class AdStat
{
    public int successTotal;
    public int failedTotal;

    public float prevCallTime { get; internal set; }

    public float currentCallTime { get; internal set; }

    public int callCount { get; internal set; }

    public float lastSuccessTime { get; internal set; }

    public int success { get; internal set; }

    public int failed { get; internal set; }

    /// <summary>The last one was seen less than that many seconds ago.</summary>
    public bool IsCapped(float cappingTime) => successTotal > 0 && ZelGDK.realtimeSinceStartup - lastSuccessTime < cappingTime;

    internal void Called()
    {
        (prevCallTime, currentCallTime) = (currentCallTime, ZelGDK.realtimeSinceStartup);
        callCount++;
    }

    internal void Ended(bool isSuccess)
    {
        if (isSuccess)
        {
            success++;
            successTotal++;
            lastSuccessTime = MathF.Truncate(ZelGDK.realtimeSinceStartup);
        }
        else
        {
            failed++;
            failedTotal++;
        }
    }
}
