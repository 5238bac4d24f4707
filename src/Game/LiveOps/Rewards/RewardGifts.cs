using Game.Config;
using Game.Results;

namespace Game.LiveOps;

/// <summary>Presents rewards that were given, one after the other.</summary>
public static class RewardGifts
{
    public static void Show(IReadOnlyList<QuestReward> rewards, Action? done = null) => Show(rewards, 0, done);

    private static void Show(IReadOnlyList<QuestReward> rewards, int index, Action? done)
    {
        if (index >= rewards.Count) done?.Invoke();
        else GotReward.Show(rewards[index].GetArt(), rewards[index].quantity, rewards[index].GetName(), () => Show(rewards, index + 1, done));
    }
}
