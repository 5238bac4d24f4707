namespace Game.Services;

/// <summary>How often videos and full pages were shown.</summary>
public sealed class AdsData : IJsonFile
{
    public AdStat interstitial = new();
    public AdStat reward = new();

    public AdStat GetStat(AdType type) => type == AdType.Interstitial ? interstitial : reward;

    public int ShowCallCount(AdType type) => GetStat(type).callCount;

    /// <summary>Without one in this run, since the start.</summary>
    public int TimeSinceLastShowSuccess(AdType type) => (int)(ZelGDK.realtimeSinceStartup - GetStat(type).lastSuccessTime);

    /// <summary>During a show, since the one before it.</summary>
    public int TimeSinceLastShowCalled(AdType type)
    {
        var stat = GetStat(type);
        var isShowing = ZelGDK.Ads.context?.adType == type;
        if (stat.callCount == 0 || (isShowing && stat.callCount == 1))
            return 0;
        return (int)((isShowing ? stat.currentCallTime : ZelGDK.realtimeSinceStartup) - stat.prevCallTime);
    }

    public void Save() => this.SaveJsonToFile();
}
