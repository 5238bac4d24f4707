using Game.Config;

namespace Game.LiveOps;

/// <summary>One task of the daily quest and how far the player is with it.</summary>
public class QuestElementModel
{
    public int id;
    public int value;
    public DailyQuestStatus status;
    public int level;
    public string data = "";

    public ConfigDailyQuestItem? Row => ConfigManager.Instance.configDailyQuest?.GetQuestItemById(id);

    public void UnlockNextlevel(int levelUnlock)
    {
        if (level == levelUnlock && status == DailyQuestStatus.Lock) status = DailyQuestStatus.Running;
    }

    /// <summary>Takes what was reported; false when it changes nothing.</summary>
    public bool SetValueData(int reached)
    {
        if (status != DailyQuestStatus.Running || Row is not { } row) return false;
        var before = value;
        value = row.GetTypeParam() == TYPEPARAM.ADD ? value + reached : Math.Max(value, reached);
        if (value < row.paramValue) return value != before;
        status = DailyQuestStatus.Finished;
        return true;
    }
}
