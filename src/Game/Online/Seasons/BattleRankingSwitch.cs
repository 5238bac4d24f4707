using Game.Config;
using Game.Profile;

namespace Game.Online;

/// <summary>Who takes part in the ranked battles.</summary>
public static class BattleRankingSwitch
{
    /// <summary>The player does.</summary>
    public static bool IsOn => ConfigManager.Instance.configsFrb?.defaultConfig.battleRankConfig.IsEnable() == true;

    /// <summary>The remote configuration has them switched on, and the player has the crowns that they ask for.</summary>
    public static bool IsEnable(this BattleRankingConfig config)
    {
        if (!config.enable.GetValueGreaterEqualTo(GameConsts.VERSION)) return false;
        // Crowns are never lost: what was enough once stays enough.
        if (config.localCrown < config.crown) config.localCrown = PlayerDataService.Instance.GetPlayerData().GetTotalCrown();
        return config.localCrown >= config.crown;
    }
}
