namespace Game.Ads;

/// <summary>How a video ended.</summary>
public enum RewardVideoResult
{
    FINISH_REWARD_ADS = 1,

    /// <summary>Closed; whether it was seen to its end is told apart from that.</summary>
    JUST_CLOSE = 2,
    BEGIN_SHOW = 3,

    /// <summary>The player did not want to wait for it.</summary>
    CANCEL = 4,
    FAILED = -101,
    TIME_OUT = -102,
    ERROR = -103,
}
