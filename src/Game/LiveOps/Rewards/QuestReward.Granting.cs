using Game.Analytics;
using Game.Profile;

namespace Game.LiveOps;

public partial class QuestReward
{
    /// <summary>Gives the reward to the player. A free song is chosen on a screen of its own.</summary>
    public void Reward(string source)
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        var items = profile.Inventory;
        switch (type)
        {
            case QuestRewardType.SONG_SHARD:
                profile.SyncLocalData.CurrentSongShard += quantity;
                AnalyticsHelper.Instance.LogSongShardReceived(quantity, source);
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
