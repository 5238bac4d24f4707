namespace Game.LiveOps;

/// <summary>One task of the daily quest and how far the player is with it.</summary>
public partial class QuestElementModel
{
    public int id;
    public int value;
    public DailyQuestStatus status;
    public int level;
    public string data = "";
}
