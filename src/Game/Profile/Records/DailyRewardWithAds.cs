namespace Game.Profile;

/// <summary>The reward that a watched video switches on for a while.</summary>
public class DailyRewardWithAds
{
    /// <summary>When it was last switched, in ticks of local time.</summary>
    public long timeCache;

    public bool isActive;
    public bool realActive;

    public DailyRewardWithAds()
    {
    }

    public DailyRewardWithAds(bool isActive)
    {
        this.isActive = isActive;
        timeCache = GlobalService.Instance.GetTimeLocal().Ticks;
    }
}
