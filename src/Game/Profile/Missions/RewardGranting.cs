using Game.Config;

namespace Game.Profile;

/// <summary>Gives rewards to the player.</summary>
public static class RewardGranting
{
    /// <summary>A free song is chosen on a screen of its own.</summary>
    public static void Reward(this QuestReward reward, string source)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        var (items, quantity) = (profile.Inventory, reward.quantity);
        switch (reward.type)
        {
            case QuestRewardType.SONG_SHARD:
                profile.SyncLocalData.CurrentSongShard += quantity;
                ProfileChanges.TellSongShards(quantity, source);
                break;
            case QuestRewardType.MULTIPLIER: items.boostMultiplier += quantity; break;
            case QuestRewardType.CHECKPOINT: items.boostCheckpoint += quantity; break;
            case QuestRewardType.SHIELD: items.boostShield += quantity; break;
            case QuestRewardType.INF_MULTIPLIER: items.infMultiplier += quantity; break;
            case QuestRewardType.INF_CHECKPOINT: items.infCheckpoint += quantity; break;
            case QuestRewardType.INF_SHIELD: items.infShield += quantity; break;
        }
    }
}
