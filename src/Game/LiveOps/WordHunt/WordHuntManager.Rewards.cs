using Game.App;
using Game.Config;
using Game.Profile;

namespace Game.LiveOps;

// What a complete word gives: the reward of this day of the week.
public partial class WordHuntManager
{
    private static List<int> Claimed => Player.claimedWordHunts ??= [];

    /// <summary>The player has looked at a day's rewards and closed them.</summary>
    public static event Action? RewardClosed;

    /// <summary>A free song was won and waits for the player's choice.</summary>
    public static bool IsSongWaiting => Player.SyncLocalData.wordHuntReward;

    public bool IsRewardClaimable() => IsCollectedAllWords() && !Claimed.Contains(Player.countCycleWordHunt);

    public static List<QuestReward> RewardsOf(int weekDay) =>
        ConfigManager.Instance.configWordHunt?.GetRewardsByDay(weekDay + 1).ConvertAll(static row => row.Reward) ?? [];

    /// <summary>Gives the day's rewards and shows them. A free song comes last, for it leads into a game.</summary>
    /// <param name="forceShowSong">Only the choice of a song that was won before.</param>
    public void ShowRewardPopup(RewardPopupLocation location, bool forceShowSong)
    {
        if (forceShowSong)
        {
            ChooseSong(location);
            return;
        }
        if (!IsRewardClaimable()) return;

        var day = Player.countCycleWordHunt;
        var rewards = RewardsOf(day);
        var hasSong = rewards.RemoveAll(static reward => reward.type == QuestRewardType.SONGS) > 0;
        if (hasSong && RewardSongPopup.HasSongs)
        {
            // Kept with the claim, so that the song waits when the game ends before it is chosen.
            (Player.SyncLocalData.wordHuntReward, Player.SyncLocalData.wordHuntCycle) = (true, day);
        }
        else if (hasSong)
        {
            rewards.Add(RewardSongPopup.Instead);
        }
        PlayerDataService.Instance.ClaimWordHuntReward(day, rewards);
        WordHuntEventTracking.LogWordHuntCompleted(day);
        WordHuntEventTracking.LogWordHuntRewardReceived(rewards, location);
        RewardGifts.Show(rewards, () =>
        {
            if (IsSongWaiting) ChooseSong(location);
            else RewardClosed?.Invoke();
        });
    }

    private static void ChooseSong(RewardPopupLocation location)
    {
        if (!RewardSongPopup.HasSongs)
        {
            // The songs were won in another way in the meantime.
            Player.SyncLocalData.wordHuntReward = false;
            Player.SyncLocalData.wordHuntCycle = -1;
            RewardSongPopup.Instead.Reward("word_hunt");
            PlayerDataService.Instance.ForceSave(true);
            RewardGifts.Show([RewardSongPopup.Instead]);
            return;
        }
        QuestReward[] song = [new() { type = QuestRewardType.SONGS, quantity = 1 }];
        SceneManager.Instance.OpenPopup(Scenes.RewardSongPopup, new RewardSongPopupData { rewards = [.. song], reward_for = REWARD_FOR.WORD_HUNT, from = location.ToString() });
        WordHuntEventTracking.LogWordHuntRewardReceived(song, location);
    }
}
