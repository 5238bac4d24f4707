using Game.Analytics;

namespace Game.Ads;

// Moments at which other games would show an advertisement. This one shows none.
public partial class AdHelper
{
    /// <summary>Screens name a moment here; nothing follows.</summary>
    public void StartRoutine_ShowFullAds(Action? showPromotion, string from)
    {
        LogV2.Log(LogV2Type.LOG_CONFIG, "AdHelper ShowFullAds Callled");
        AnalyticsHelper.GetAccumulatedCount("me_start");
    }
}
