using Game.Config;

namespace Game.Profile;

/// <summary>By how much scores are multiplied: the player's own multiplier, a booster for one game, and boosters with a time.</summary>
public static class MultiplierSystem
{
    private const int DefaultCap = 20;

    /// <summary>1 while the booster is chosen for the next song, else 0.</summary>
    public static int BoostedMultiplier { get; set; }

    public static bool IsUsingMultiplier => ABTestManager.Instance.ABTestNextEvolution.isUsingMultiplier;

    public static int MaxCap => ConfigManager.Instance.configsFrb is { maxMultiplier: not 0 } remote ? remote.maxMultiplier : DefaultCap;

    /// <summary>The player's own.</summary>
    public static int CurrentMultiplier
    {
        get
        {
            if (!IsUsingMultiplier) return 1;

            var profile = PlayerDataService.Instance.GetPlayerData();
            if (profile.multiplier == 0)
            {
                profile.multiplier = 1;
                PlayerDataService.Instance.ForceSave(true);
            }
            return Math.Min(profile.multiplier, MaxCap);
        }
    }

    /// <summary>What scores are multiplied by now. Battles are fought on equal terms.</summary>
    public static int TotalMultiplier
    {
        get
        {
            if (!IsUsingMultiplier || GlobalService.Instance.CurrentSongPlayType == GlobalService.BattleMode) return 1;
            return CurrentMultiplier + BoostedMultiplier + (PlayerDataService.Instance.GetPlayerData().Inventory.infMultiplier > 0 ? 1 : 0);
        }
    }

    /// <summary>Which of a record's two best scores counts: the one with the multiplier, where the game has one.</summary>
    public static int ScoreThatCounts(int score, int scoreMult) => IsUsingMultiplier ? scoreMult : score;

    public static void IncreaseMultiplier()
    {
        var profile = PlayerDataService.Instance.GetPlayerData();
        profile.multiplier = Math.Min(MaxCap, profile.multiplier + 1);
    }
}
