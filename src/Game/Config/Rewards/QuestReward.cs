namespace Game.Config;

/// <summary>So many of one kind of reward.</summary>
public partial class QuestReward
{
    public QuestRewardType type;
    public int quantity;
}
