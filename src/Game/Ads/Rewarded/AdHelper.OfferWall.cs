using System.Collections;
using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Profile;
using Stage.Routines;

namespace Game.Ads;

// A wall of offers from elsewhere. No service has one to show, and no screen asks for it.
public partial class AdHelper
{
    private const double SecondsForOfferWall = 8;

    private int indexOfferWall;

    /// <summary>Asks for the wall, and tells the player when none comes.</summary>
    public void ShowOfferWall(string fromSrc)
    {
        if (ConfigManager.Instance.configs is not { ENABLE_OFFERWALL: true }) return;
        AnalyticsHelper.Instance.LogNormalAnalytic("OW_launch", "From", fromSrc);
        SceneManager.Instance.SetLoadingVisible(true);
        Run(TimeOutOfferWall(++indexOfferWall));
    }

    /// <summary>The wall has opened, or nobody waits for it any more.</summary>
    public void ResetOfferWall(bool isError)
    {
        indexOfferWall++;
        SceneManager.Instance.SetLoadingVisible(false);
        if (isError) Tell("1226");
    }

    /// <summary>The player earned diamonds on the wall.</summary>
    public void OfferwallAdCreditedEvent(IReadOnlyDictionary<string, object> dict)
    {
        if (!int.TryParse(dict.GetValueOrDefault("credits")?.ToString(), out var diamonds) || diamonds < 1) return;
        PlayerDataService.Instance.AddRuby(diamonds);
        AnalyticsHelper.Instance.LogNormalAnalytic("OW_ClaimReward");
    }

    private IEnumerator TimeOutOfferWall(int index)
    {
        yield return Wait.Seconds(SecondsForOfferWall);
        if (index == indexOfferWall) ResetOfferWall(isError: true);
    }
}
