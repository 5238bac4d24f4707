namespace Game.LiveOps;

/// <summary>Where the reward of a word was taken.</summary>
public enum RewardPopupLocation
{
    result = 0,
    wordhunt = 1,
    trigger = 2,
}
