namespace Game.Profile;

/// <summary>Where the player stands in the 28 days of rewards.</summary>
public class DailyRewardNormalUserClaimed
{
    /// <summary>The last claim, in ticks of local time; 0 for none.</summary>
    public long timeOpen;

    public int currentClaimed;

    /// <summary>Today's reward is taken.</summary>
    public bool claimed;

    /// <summary>All days were claimed once; the rewards go round.</summary>
    public bool loop;
}
