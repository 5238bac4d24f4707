namespace Game.Config;

/// <summary>Whether the player has reached a level's reward, and taken it.</summary>
public enum RewardLevelState
{
    Lock = 0,
    Unlock = 1,
    Claimed = 2,
}
