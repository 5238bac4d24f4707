using System.Collections;
using Game.App;
using Game.Config;
using Stage.Routines;

namespace Game.Ads;

// What the player sees until the video begins, and how long it may take.
public partial class AdHelper
{
    private const float SecondTry = 6;

    /// <summary>A wait ends with whatever was asked for; a show that was accepted may still come.</summary>
    private IEnumerator TimeOutVideoReward() => UsesWaitingPopup ? WaitWithPopup() : WaitBelowOverlay();

    private void ShowVideoRewardAdsProgress()
    {
        if (!isAllowShowReward) return;
        if (!UsesWaitingPopup) SceneManager.Instance.SetLoadingVisible(true, 0, () => isClicked = false);
        ShowVideoRewardQueue();
    }

    private void ShowVideoRewardQueue() => IsAbleToShowVideoRewardQueue();

    private bool IsAbleToShowVideoRewardQueue()
    {
        var isShown = AdsV2.Api.RewardAds_Show(rewardVideoPlacementId);
        if (!isShown) isRetryAllShowRewardAdsError = true;
        return isShown;
    }

    private IEnumerator WaitBelowOverlay()
    {
        yield return Wait.Seconds(SecondTry);
        if (isRetryAllShowRewardAdsError)
        {
            isRetryAllShowRewardAdsError = false;
            ShowVideoRewardQueue();
        }
        yield return Wait.Seconds(1);
        LogV2.LogWarning("TimeOutVideoReward:" + isClicked);
        isClicked = false;
        SceneManager.Instance.SetLoadingVisible(false);
        if (isRetryAllShowRewardAdsError)
        {
            isAllowShowReward = false;
            Tell("1226");
        }
        MessageBus.Annouce(MessageBusType.ShowRewardTimeOut);
    }

    /// <summary>Asks once a second, while the player may give up.</summary>
    private IEnumerator WaitWithPopup()
    {
        var tries = (ConfigManager.Instance.configsFrb?.TotalWaitingAds ?? 15) - 1;
        SceneManager.Instance.SetLoadingVisible(false);
        SceneManager.Instance.OpenPopup(Scenes.WaitingAdsPopup);
        yield return Wait.Seconds(1);
        if (!isRetryAllShowRewardAdsError)
        {
            MessageBus.Annouce(MessageBusType.WaitingAdsCallback, true);
            yield break;
        }
        for (var tried = 0; tried <= tries; tried++)
        {
            isRetryAllShowRewardAdsError = false;
            if (IsAbleToShowVideoRewardQueue()) yield break;
            yield return Wait.Seconds(1);
        }
        OnFinishRewardVideo(RewardVideoResult.TIME_OUT);
    }
}
