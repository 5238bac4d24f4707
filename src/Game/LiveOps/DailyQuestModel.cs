namespace Game.LiveOps;

/// <summary>The tasks of a day.</summary>
public partial class DailyQuestModel
{
    public string day_of_week = "";
    public long time_start;
    public DailyQuestStatus status;
    public List<QuestElementModel> quest_data = [];
    public int currentLevelQuest;
}
