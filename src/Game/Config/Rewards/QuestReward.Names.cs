namespace Game.Config;

// How a reward is shown and called.
public partial class QuestReward
{
    /// <summary>Its picture among the items.</summary>
    public string GetArt() => type switch
    {
        QuestRewardType.SONG_SHARD => "items/ticket",
        QuestRewardType.MULTIPLIER or QuestRewardType.INF_MULTIPLIER => "items/multiplier",
        QuestRewardType.CHECKPOINT or QuestRewardType.INF_CHECKPOINT => "items/checkpoint",
        QuestRewardType.SHIELD or QuestRewardType.INF_SHIELD => "items/shield",
        _ => "items/gift",
    };

    /// <summary>The key of its name.</summary>
    public string GetName() => Enum.IsDefined(type) ? "Reward." + type : "Reward.INVALID";

    public string GetDescription() => type switch
    {
        QuestRewardType.SONG_SHARD => "1145",
        QuestRewardType.MULTIPLIER => "1146",
        QuestRewardType.CHECKPOINT => "1143",
        QuestRewardType.SHIELD => "1144",
        QuestRewardType.INF_MULTIPLIER => "1147",
        QuestRewardType.INF_CHECKPOINT => "1148",
        QuestRewardType.INF_SHIELD => "1149",
        QuestRewardType.SONGS => "1188",
        _ => "Reward.Nothing",
    };

    /// <summary>As analytics call it: "shield_3".</summary>
    public string GetRewardTypeEventData() => $"{type.ToString().ToLowerInvariant()}_{quantity}";
}
