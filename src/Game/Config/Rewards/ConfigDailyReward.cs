namespace Game.Config;

/// <summary>The rewards of the login streak, a row a day.</summary>
public class ConfigDailyReward : GConfigDataTable<ConfigDailyRewardModel>
{
    public List<ConfigDailyRewardModel> GetTotalReward() => records;

    public ConfigDailyRewardModel? GetDailyRewardWithDay(int day) => FindRecordByIndex("day", day);

    /// <summary>On the second round nobody gets songs: their days repeat the day before.</summary>
    public void RepeatBeforeSongs()
    {
        for (var i = 1; i < records.Count; i++)
        {
            var (before, row) = (records[i - 1], records[i]);
            if (row.song > 0) (row.coin, row.diamond, row.song) = (before.coin, before.diamond, before.song);
        }
    }

    protected override void OnDataLoaded() => RebuildIndexField<int>("day");
}
