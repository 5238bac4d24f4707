namespace Game.Config;

/// <summary>The rewards of player levels, in rising order.</summary>
public class ConfigLevelReward : GConfigDataTable<ConfigLevelRewardModel>
{
    private List<int>? data;

    public ConfigLevelRewardModel? GetLevelRewardByLevel(int level) => FindRecordByIndex("level", level);

    public List<int> GetDataLevel() => data ??= records.ConvertAll(static row => row.level);

    /// <summary>How many rewards lie at or below the level.</summary>
    public int GetTotalRByLevel(int level) => records.TakeWhile(row => row.level <= level).Count();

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
}
