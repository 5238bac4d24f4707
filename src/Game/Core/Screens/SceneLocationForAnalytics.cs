namespace Game.Core;

/// <summary>Where the player is, as events name it.</summary>
public enum SceneLocationForAnalytics
{
    home = 0,
    discovery = 1,
    result = 2,
    loading = 3,
    gameplay = 4,
    revive = 5,
    setting = 6,
    login = 7,
    leaderboard = 8,
    shop = 9,
    catalogue_intro = 11,
    battle_mode = 12,
    profile = 13,
    mission = 15,
}
