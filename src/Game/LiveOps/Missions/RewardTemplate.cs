using Game.Config;

namespace Game.LiveOps;

/// <summary>What a generated pack may give: so many of each kind, drawn by weight.</summary>
public class RewardTemplate
{
    public List<QuestRewardType> rewards = [];
    public List<int> values = [];
    public int percent;
}
