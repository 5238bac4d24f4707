namespace Game.Profile;

/// <summary>By how much scores are multiplied: the player's own multiplier, and boosters for one game.</summary>
public static partial class MultiplierSystem
{
    public static int BoostedMultiplier { get; set; }

    public static bool IsUsingMultiplier => Config.ABTestManager.Instance.ABTestNextEvolution.isUsingMultiplier;

    public static int CurrentMultiplier =>
        IsUsingMultiplier ? Math.Clamp(PlayerDataService.Instance.GetPlayerData().multiplier, 1, MaxCap) : 1;

    public static int TotalMultiplier =>
        IsUsingMultiplier && GlobalService.Instance.playmode != GAME_PLAY_MODE.ONLINE ? CurrentMultiplier + BoostedMultiplier : 1;

    private static int MaxCap => Config.ConfigManager.Instance.configsFrb is { maxMultiplier: > 0 } remote ? remote.maxMultiplier : 20;
}
