namespace Game.Config;

/// <summary>One reward of a day of the word hunt.</summary>
[TableRow]
public class ConfigWordHuntRewardModel
{
    public int day;
    public string description = "";
    public string mission_type = "";
    public int mission_target;
    public string reward_type = "";
    public int reward_value;

    private QuestReward? reward;

    public QuestReward Reward => reward ??= new QuestReward { type = Enum.Parse<QuestRewardType>(reward_type), quantity = reward_value };
}
