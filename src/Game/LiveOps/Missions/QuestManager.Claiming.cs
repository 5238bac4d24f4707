using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Profile;

namespace Game.LiveOps;

// What the player gets when all missions of a pack are done.
public partial class QuestManager
{
    private const string Source = "mission";

    /// <summary>Gives the rewards and the next missions. A free song is chosen first: until then the pack stays as it is.</summary>
    public void ClaimReward(string location)
    {
        if (!IsActive || ListPlayerQuests is not { IsCompleted: true } pack) return;
        var rewards = pack.Rewards;
        if (rewards.RemoveAll(static reward => reward.type == QuestRewardType.SONGS) > 0)
        {
            if (RewardSongPopup.HasSongs)
            {
                SceneManager.Instance.OpenPopup(Scenes.RewardSongPopup, new RewardSongPopupData { rewards = pack.Rewards, reward_for = REWARD_FOR.MISSION, from = location });
                return;
            }
            rewards.Add(RewardSongPopup.Instead);
        }
        FinishPack(rewards, location);
        RewardGifts.Show(rewards);
    }

    internal void FinishPack(List<QuestReward> rewards, string location)
    {
        foreach (var reward in rewards) reward.Reward(Source);
        AnalyticsHelper.Instance.LogQuestReward(string.Join(',', rewards.Select(static reward => reward.GetRewardTypeEventData())), location);
        Player.questCycle++;
        UpdateNewQuestPack();
        PlayerDataService.Instance.ForceSave(true);
        GlobalService.Instance.SyncLocalData();
    }
}
