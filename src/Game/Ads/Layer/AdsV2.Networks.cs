using System.Collections;
using Game.Config;
using Game.Services;
using Stage.Frame;
using Stage.Routines;

namespace Game.Ads;

// Networks without the services kit. The running game starts none: see AdsNetworkBase.
public partial class AdsV2 : IAdsListener
{
    private readonly Dictionary<string, AdsNetworkBase> adsNetworkMap = [];
    private int nAdsRequest;

    /// <summary>The pace of a test that the player is in; null for all others.</summary>
    public static ABAdsConfig? ABCheckAdsInterval => AbtestController.Instance is var tests && tests.GetOptionAb(ABName.AB_CHECK_ADS_INTERVAL) >= 0
        ? JsonMapper.ReadOr<ABAdsConfig?>(tests.GetDataOptionAb(ABName.AB_CHECK_ADS_INTERVAL), static () => null)
        : null;

    /// <summary>Starts a network; what happens to its ads goes out on the hook.</summary>
    public void AddNetwork(AdsNetworkBase network, AdsNetworkConfig config)
    {
        adsNetworkMap[network.id] = network;
        network.Init(config, this);
    }

    public AdsNetworkBase? GetAdsNetwork(string id) => adsNetworkMap.GetValueOrDefault(id);

    /// <summary>Asks the kit for an interstitial. Only developers do.</summary>
    /// <returns>Whether one is coming.</returns>
    public bool Inter_Show()
    {
        if (!ZelGDK.Ads.HasInterstitial || ZelGDK.Ads.ShowInterstitial() is not { } show) return false;
        show.OnAdShowReadyStatus(status => TriggerHook(status == AdShowReadyStatus.Ready ? AdsEventType.INTER_SHOW_READY : AdsEventType.INTER_SHOW_NOTREADY, AD_ID))
            .OnAdOpened(() => TriggerHook(AdsEventType.INTER_OPEN, AD_ID))
            .OnAdShowSuccess(() => TriggerHook(AdsEventType.INTER_SHOW_SUCCESS, AD_ID))
            .OnAdClosed(() => TriggerHook(AdsEventType.INTER_CLOSE, AD_ID));
        return true;
    }

    /// <summary>Keeps as many interstitials ready as the configuration says, never while a song plays unless it says so.</summary>
    public IEnumerator UpdateRoutine(AdsV2Config config)
    {
        while (true)
        {
            yield return Wait.Seconds(ABCheckAdsInterval?.checkAdsInterval ?? config.checkAdsInterval);
            if (showingAds || !config.ignoreRequestValidator && !AdsHelperV2.CanRequestAds()) continue;
            var networks = config.interQueue.Select(id => adsNetworkMap.GetValueOrDefault(id)).OfType<AdsNetworkBase>().ToList();
            foreach (var network in networks)
            {
                if (network.Inter_CheckResetIfExpire()) TriggerHook(AdsEventType.INTER_SCHEDULE_CHECK_EXPIRED, network.id);
            }
            if (nAdsRequest + networks.Count(static network => network.Inter_HasCached) >= config.targetNAdsCache) continue;
            if (networks.Find(static network => network.Inter_CanRequest) is not { } next) continue;
            nAdsRequest++;
            TriggerHook(AdsEventType.INTER_REQUEST, next.id, new AdsEvent { retryCount = next.retryCount });
            next.Inter_Request();
        }
    }

    void IAdsListener.HandleEvent(AdsNetworkBase network, AdsEventType evt, object? data)
    {
        if (evt is AdsEventType.INTER_LOAD_SUCCESS or AdsEventType.INTER_LOAD_FAILED) nAdsRequest = Math.Max(0, nAdsRequest - 1);
        TriggerHook(evt, network.id, new AdsEvent
        {
            retryCount = network.retryCount, errorMessage = data?.ToString() ?? "",
            initDuration = evt == AdsEventType.INIT_END ? (float)(Time.RealNow - network.startTimeInit) : 0,
        });
    }
}
