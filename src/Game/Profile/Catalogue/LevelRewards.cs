using Game.Config;

namespace Game.Profile;

/// <summary>Which rewards of levels wait for the player.</summary>
public static class LevelRewards
{
    /// <summary>How many rewards at or below the level wait to be taken.</summary>
    public static int GetTotalRewardUnlocked(this ConfigLevelReward rewards, int level) => rewards.records.Take(rewards.GetTotalRByLevel(level)).Count(static row => State(row.level) == RewardLevelState.Unlock);

    /// <summary>From which row on the song list shows rewards, so that only the last few taken ones stay in it.</summary>
    public static int GetIndexBycacheLevelItemRewardShow(this ConfigLevelReward rewards, int level)
    {
        var shown = ConfigManager.Instance.configsFrb?.cacheLevelItemRewardShow ?? 0;
        if (shown == 0) return int.MaxValue;
        for (var i = rewards.GetTotalRByLevel(level) - 1; i >= 0; i--)
        {
            if (State(rewards.records[i].level) == RewardLevelState.Claimed && --shown == 0) return i;
        }
        return 0;
    }

    private static RewardLevelState State(int level) => PlayerDataService.Instance.GetStateLevelReward(level);
}
