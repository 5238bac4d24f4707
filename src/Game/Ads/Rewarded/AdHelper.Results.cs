using Game.App;

namespace Game.Ads;

// What becomes of the video, and how the request ends.
public partial class AdHelper
{
    protected override void Created()
    {
        AdsV2.eventHook += HandleEvent;
        MessageBus.Instance.Subscribe(MessageBusType.WaitingAdsCancel, OnCancelWaitingVideoAds);
    }

    protected override void Destroyed()
    {
        AdsV2.eventHook -= HandleEvent;
        if (MessageBus.IsInstanceValid()) MessageBus.Instance.Unsubscribe(MessageBusType.WaitingAdsCancel, OnCancelWaitingVideoAds);
    }

    private void OnCancelWaitingVideoAds(Message message) => OnFinishRewardVideo(RewardVideoResult.CANCEL);

    private void HandleEvent(AdsEvent evt)
    {
        switch (evt.type)
        {
            case AdsEventType.REWARD_ADS_SHOW_READY:
                StopWaiting();
                break;
            case AdsEventType.REWARD_ADS_REWARD_RECEIVED:
                OnFinishRewardVideo(RewardVideoResult.FINISH_REWARD_ADS);
                break;
            case AdsEventType.REWARD_ADS_CLOSE:
                OnFinishRewardVideo(RewardVideoResult.JUST_CLOSE);
                break;
            case AdsEventType.REWARD_ADS_SHOW_FAILED or AdsEventType.REWARD_ADS_SHOW_NOTREADY:
                OnFinishRewardVideo(RewardVideoResult.FAILED);
                break;
        }
    }

    private void OnFinishRewardVideo(RewardVideoResult state)
    {
        StopWaiting();
        isClicked = false;
        SceneManager.Instance.SetLoadingVisible(false);
        switch (state)
        {
            case RewardVideoResult.FINISH_REWARD_ADS:
                RewardFinishVideoAd();
                break;
            case RewardVideoResult.JUST_CLOSE or RewardVideoResult.BEGIN_SHOW:
                if (UsesWaitingPopup) MessageBus.Annouce(MessageBusType.WaitingAdsCallback, true);
                MessageBus.Annouce(MessageBusType.RewardClose);
                break;
            case RewardVideoResult.CANCEL:
                MessageBus.Annouce(MessageBusType.ShowRewardFail);
                break;
            default:
                TellOfFailure();
                break;
        }
    }

    private void TellOfFailure()
    {
        if (!isAllowShowReward) return;
        isAllowShowReward = false;
        if (UsesWaitingPopup) MessageBus.Annouce(MessageBusType.WaitingAdsCallback, false);
        else Tell("1226");
        MessageBus.Annouce(MessageBusType.ShowRewardFail);
    }

    private void StopWaiting()
    {
        routineTimeOutAds?.Stop();
        routineTimeOutAds = null;
    }
}
