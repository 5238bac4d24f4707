namespace Game.Config;

/// <summary>The player levels.</summary>
public class ConfigUserLevel : GConfigDataTable<ConfigUserLevelItem>
{
    public ConfigUserLevelItem? GetConfigUserByLevel(int level) => FindRecordByIndex("level", level);

    public int GetMaxLevelInConfig() => records.Select(static row => row.level).DefaultIfEmpty().Max();

    protected override void OnDataLoaded() => RebuildIndexField<int>("level");
}
