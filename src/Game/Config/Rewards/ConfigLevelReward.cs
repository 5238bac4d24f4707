using Game.Profile;

namespace Game.Config;

/// <summary>The rewards of player levels, in rising order.</summary>
public class ConfigLevelReward : GConfigDataTable<ConfigLevelRewardModel>
{
    private List<int>? data;

    public ConfigLevelRewardModel? GetLevelRewardByLevel(int level) => FindRecordByIndex("level", level);

    public List<int> GetDataLevel() => data ??= records.ConvertAll(static row => row.level);

    /// <summary>How many rewards lie at or below the level.</summary>
    public int GetTotalRByLevel(int level) => records.TakeWhile(row => row.level <= level).Count();

    /// <summary>How many of them wait to be taken.</summary>
    public int GetTotalRewardUnlocked(int level) => records.Take(GetTotalRByLevel(level)).Count(static row => State(row.level) == RewardLevelState.Unlock);

    /// <summary>From which row on the song list shows rewards, so that only the last few taken ones stay in it.</summary>
    public int GetIndexBycacheLevelItemRewardShow(int level)
    {
        var shown = ConfigManager.Instance.configsFrb?.cacheLevelItemRewardShow ?? 0;
        if (shown == 0) return int.MaxValue;
        for (var i = GetTotalRByLevel(level) - 1; i >= 0; i--)
        {
            if (State(records[i].level) == RewardLevelState.Claimed && --shown == 0) return i;
        }
        return 0;
    }

    public bool GetABTestActiveLevelReward() => true;

    /// <summary>How many rows with the first level stand before the first row with the other.</summary>
    public int GetDistanBetweenLevel(int target, int other)
    {
        if (other >= target) return 0;
        var end = records.FindIndex(row => row.level == other);
        return records.Take(end < 0 ? count : end + 1).Count(row => row.level == target);
    }

    protected override void OnDataLoaded()
    {
        data = null;
        RebuildIndexField<int>("level");
        RebuildIndexField<int>("diamond");
    }

    private static RewardLevelState State(int level) => PlayerDataService.Instance.GetStateLevelReward(level);
}
