using Game.Profile;
using Game.Services;

namespace Game.Ads;

/// <summary>Asks the services kit for videos, and tells the game what becomes of them.</summary>
public sealed partial class AdsV2 : MonoSingleton<AdsV2>
{
    public const string AD_ID = "IronSource";

    private string cachePlacementId = "";

    /// <summary>Everything that happens to ads.</summary>
    public static event Action<AdsEvent>? eventHook;

    public static AdsV2 Api => Instance;

    public bool showingAds => ZelGDK.Ads.IsAdShowing;

    /// <summary>Hears what the kit has to tell of any ad. Once is enough.</summary>
    public void InitAdsNetworks()
    {
        ZelGDK.Ads.OnInter_Request(OnInterRequest);
        ZelGDK.Ads.OnInter_ShowCalled(OnInterShowCalled);
        ZelGDK.Ads.OnReward_ShowCalled(OnRewardShowCalled);
    }

    /// <summary>Asks for a video.</summary>
    /// <returns>Whether one is coming: false when none is there or another one is being shown.</returns>
    public bool RewardAds_Show(string placementId)
    {
        if (showingAds) LogV2.LogWarning(LogV2Type.ADS, "RewardAds_Show() error - showing in progress ... ");
        cachePlacementId = placementId;
        if (!ZelGDK.Ads.HasRewardedVideo) return false;

        TellWhatItIsFor();
        if (ZelGDK.Ads.ShowRewardedVideo() is not { } show) return false;
        show.OnAdShowReadyStatus(OnReadyStatus)
            .OnBeforeAdOpen(() => TriggerHook(AdsEventType.REWARD_ADS_BEFORE_SHOW))
            .OnAdOpened(() => TriggerHook(AdsEventType.REWARD_ADS_OPEN))
            .OnAdShowSuccess(() => TriggerHook(AdsEventType.REWARD_ADS_SHOW_SUCCESS))
            .OnAdShowFailed(() => TriggerHook(AdsEventType.REWARD_ADS_SHOW_FAILED))
            .OnAdClicked(() => TriggerHook(AdsEventType.REWARD_ADS_CLICK))
            .OnRewardReceived(() => TriggerHook(AdsEventType.REWARD_ADS_REWARD_RECEIVED))
            .OnAdClosed(() => TriggerHook(AdsEventType.REWARD_ADS_CLOSE));
        return true;
    }

    /// <summary>Tells everybody that something happened.</summary>
    public void TriggerHook(AdsEventType eventType, string? adsNetworkId = null, AdsEvent? eventObject = null)
    {
        eventObject ??= new AdsEvent();
        (eventObject.type, eventObject.adsNetworkId, eventObject.placementId) = (eventType, adsNetworkId, cachePlacementId);
        LogV2.Log(LogV2Type.ADS, eventObject.ToString());
        eventHook?.Invoke(eventObject);
    }

    private void OnReadyStatus(AdShowReadyStatus status)
    {
        if (status != AdShowReadyStatus.Ready)
        {
            TriggerHook(AdsEventType.REWARD_ADS_SHOW_NOTREADY);
            return;
        }
        MessageBus.Annouce(MessageBusType.WaitingAdsCallback, true);
        TriggerHook(AdsEventType.REWARD_ADS_SHOW_READY, AD_ID);
    }

    /// <summary>Analytics of the kit name the song and the offer.</summary>
    private void TellWhatItIsFor()
    {
        var reward = AdHelper.Instance.CurrentVideoAdReward;
        var song = reward == "song_unlock" ? GlobalService.Instance.rewardedSongData : GlobalService.Instance.CurrentSongPlay;
        ZelGDK.Context.SongName = song?.songName ?? "";
        ZelGDK.Context.SongTroveid = song?.troveID ?? "";
        ZelGDK.Context.Location = cachePlacementId;
        ZelGDK.Context.Reward = reward ?? "";
    }

    private void OnInterRequest() => TriggerHook(AdsEventType.INTER_REQUEST);

    private void OnInterShowCalled() => TriggerHook(AdsEventType.INTER_SHOW_CALLED);

    private void OnRewardShowCalled() => TriggerHook(AdsEventType.REWARD_ADS_SHOW_CALLED);
}
