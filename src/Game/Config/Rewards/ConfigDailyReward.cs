namespace Game.Config;

/// <summary>The rewards of the login streak, a row a day.</summary>
public class ConfigDailyReward : GConfigDataTable<ConfigDailyRewardModel>
{
    public List<ConfigDailyRewardModel> GetTotalReward() => records;

    public ConfigDailyRewardModel? GetDailyRewardWithDay(int day) => FindRecordByIndex("day", day);

    protected override void OnDataLoaded() => RebuildIndexField<int>("day");
}
