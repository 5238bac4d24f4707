namespace Game.Config;

/// <summary>The tasks of the daily quest, for each day of the week.</summary>
public class ConfigDailyQuest : GConfigDataTable<ConfigDailyQuestItem>
{
    public ConfigDailyQuestItem? GetQuestItemById(int id) => records.Find(task => task.id == id);

    /// <summary>In the order in which they open.</summary>
    public List<ConfigDailyQuestItem> GetQuestsByDay(string dayGroup) =>
        [.. records.Where(task => task.dayGroup == dayGroup).OrderBy(static task => task.levelUnlock)];
}
