namespace Game.Services;

public enum AdType
{
    Interstitial = 0,

    /// <summary>Seen to its end, it earns the player something.</summary>
    VideoReward = 1,
    Banner = 2,
}
