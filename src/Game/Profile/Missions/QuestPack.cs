
using Game.Config;

namespace Game.Profile;

/// <summary>The missions that run together.</summary>
public class QuestPack
{
    public List<Quest> quests = [];

    /// <summary>The reward template that was drawn for the pack; -1 for a pack from the table.</summary>
    public int previousPack = -1;

    public bool IsCompleted => quests.TrueForAll(static quest => quest.IsCompleted());

    public int NumCompleted => quests.Count(static quest => quest.IsCompleted());

    /// <summary>What the whole pack gives.</summary>
    public List<QuestReward> Rewards => [.. quests.Select(static quest => quest.rewards).Where(static reward => reward is { type: not QuestRewardType.INVALID, quantity: > 0 })];

    public QuestPack Clone() => JsonMapper.Read<QuestPack>(JsonMapper.Write(this))!;
}
