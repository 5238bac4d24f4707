using Game.Analytics;
using Stage.Device;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Onboarding;

/// <summary>Leads to the page where players rate the game; its address is the setting "RatingUrl".</summary>
public sealed class RateButton : Component
{
    public string url = Settings.Get("RatingUrl", "");

    public void OpenExternalRatingUI()
    {
        AnalyticsHelper.Instance.LogNormal("rating_click");
        Browser.Open(url);
    }
}
