using Game.App;

namespace Game.Ads;

// What testers call.
public partial class AdHelper
{
    /// <summary>Shows a full page, which players never see.</summary>
    /// <returns>Whether one is coming.</returns>
    public bool GMIronAds() => AdsV2.Api.Inter_Show();

    /// <summary>Shows a video now, whatever was asked for; it pays what the last one would.</summary>
    public void GMIronVideoAds()
    {
        request = request with { IsGranted = false };
        (isClicked, isAllowShowReward, isRetryAllShowRewardAdsError) = (true, true, false);
        SceneManager.Instance.SetLoadingVisible(true);
        AdsV2.Api.RewardAds_Show("");
        StopWaiting();
        routineTimeOutAds = Run(TimeOutVideoReward());
    }
}
