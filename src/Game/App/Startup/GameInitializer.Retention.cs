using Game.Analytics;
using Game.Config;
using Game.Profile;

namespace Game.App;

public partial class GameInitializer
{
    /// <summary>Reports a player who is back, in the first session of a day that is looked at.</summary>
    public static void CheckAndLogRetention()
    {
        var profile = PlayerDataService.Instance;
        if (profile.session_in_day_0h != 1) return;
        if (ConfigManager.Instance.configsFrb?.retentionLogDay is { } days && !days.Contains(profile.install_day_0h)) return;
        AnalyticsHelper.Instance.LogNormalAnalyticParamInt("retention_r" + profile.install_day_0h, "level", profile.GetPlayerData().Level);
    }
}
