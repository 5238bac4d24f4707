namespace Game.LiveOps;

/// <summary>The tasks of a day. They open level by level.</summary>
public class DailyQuestModel
{
    public string day_of_week = "";

    /// <summary>When the day was made, in ticks of the player's clock.</summary>
    public long time_start;

    public DailyQuestStatus status;
    public List<QuestElementModel> quest_data = [];
    public int currentLevelQuest;

    public bool IsClaimedAllQuest => quest_data.TrueForAll(static task => task.status == DailyQuestStatus.Claimed);

    /// <summary>Opens the next level when this one is done, and finishes the day with its last task.</summary>
    public void ReloadStatus()
    {
        if (status != DailyQuestStatus.Running) return;
        if (quest_data.TrueForAll(task => task.level != currentLevelQuest || task.status != DailyQuestStatus.Running))
        {
            currentLevelQuest++;
            foreach (var task in quest_data) task.UnlockNextlevel(currentLevelQuest);
        }
        if (quest_data.TrueForAll(static task => task.status is DailyQuestStatus.Finished or DailyQuestStatus.Claimed)) status = DailyQuestStatus.Finished;
    }
}
