namespace Game.Social;

/// <summary>What an avatar costs.</summary>
public enum UnlockType
{
    Free,

    /// <summary>Locked until a video was watched for it.</summary>
    RewardedAd,
}
