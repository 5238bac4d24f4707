using System.Collections;
using Game.Analytics;
using Game.Config;
using Game.Profile;
using Stage.Routines;

namespace Game.Ads;

/// <summary>Ads that would greet the player as the game opens or comes back. There is never one: it only reports that none was ready.</summary>
/// <remarks>The running game makes none of these, and <see cref="AdsHelperV2.EnableAppOpenAds"/> is off.</remarks>
public sealed class AppOpenAdController : MonoSingleton<AppOpenAdController>
{
    private Routine? cWaitShowingAds;

    /// <summary>Whether the rules allow one as the game opens.</summary>
    public static bool IsCanShowWhenLaunch(AdsOpenShowConfig rules) =>
        rules.bIsShowOpenAdsWhenLaunch && !(rules.bIsShowAdsLaunchExclude1stOpen && GlobalService.Instance.IsNewUser());

    /// <summary>Shows one, after whatever else is being shown.</summary>
    public void ShowAppOpenAd()
    {
        cWaitShowingAds?.Stop();
        cWaitShowingAds = Run(Show());
    }

    private static IEnumerator Show()
    {
        while (AdsV2.Api.showingAds) yield return null;
        AnalyticsHelper.Instance.LogNormalAnalytic("openads_show_notready");
    }
}
