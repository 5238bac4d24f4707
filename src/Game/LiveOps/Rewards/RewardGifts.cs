using Game.App;
using Game.Config;
using Game.Results;

namespace Game.LiveOps;

/// <summary>Presents rewards that were given: one fills the screen, several share it.</summary>
public static class RewardGifts
{
    public static void Show(IReadOnlyList<QuestReward> rewards, Action? done = null)
    {
        if (rewards.Count == 0) done?.Invoke();
        else if (rewards is [var only]) GotReward.Show(only.GetArt(), only.quantity, only.GetName(), done);
        else SceneManager.Instance.OpenPopup(Scenes.TournamentRewardPopup, new TournamentRewardPopupData(rewards, Taken: done));
    }
}
