using Game.Config;
using Game.Profile;

namespace Game.Results;

/// <summary>Gives what the player's levels bring, one gift after a song.</summary>
public static class LevelGift
{
    /// <returns>Whether a gift waited.</returns>
    public static bool Give()
    {
        var player = PlayerDataService.Instance;
        if (UseCurrencyWithConfig.IsRemoveCurrency
            || ConfigManager.Instance.config_level_reward?.records.Find(row => player.GetStateLevelReward(row.level) == RewardLevelState.Unlock) is not { } gift) return false;

        // First to be seen, so that no line of text tells the same once more.
        var (art, count) = gift.diamond > 0 ? ("items/diamond", gift.diamond) : ("items/coin", gift.coin);
        GotReward.Show(art, count, Words.Of("Profile.Level", gift.level));
        player.AddLevelRewardForUser(gift);
        player.ForceSave(true);
        return true;
    }
}
