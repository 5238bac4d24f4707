using Game.Services;
using Stage.Storage;

namespace Game.Ads;

/// <summary>The mediation service, driven without the services kit. The running game leaves it to the kit, and makes none of these.</summary>
public sealed partial class AdsV2_IronSrc : AdsNetworkBase
{
    /// <summary>This service among those that the player may allow to know them.</summary>
    private const string ConsentId = "2878";

    public override string id => AdsV2.AD_ID;

    public override bool Inter_HasCached => Service.IsInterstitialReady;

    public override bool RewardAds_IsSupported => true;

    public override bool RewardAds_HasCached => Service.IsRewardedVideoAvailable;

    private static IAdMediation Service => OutsideServices.Videos;

    /// <summary>Whether the answer that the consent form left names this service: ids stand apart by points, after a tilde.</summary>
    internal static bool HasConsent(string answer) => answer.Split('~', '.').Skip(1).Contains(ConsentId);

    public override bool Inter_Request()
    {
        if (!base.Inter_Request()) return false;
        Service.LoadInterstitial();
        return true;
    }

    public override bool Inter_Show()
    {
        if (!base.Inter_Show()) return false;
        Report(AdsEventType.INTER_BEFORE_SHOW);
        Service.ShowInterstitial();
        return true;
    }

    public override bool RewardAds_Show(string placementId)
    {
        if (!base.RewardAds_Show(placementId)) return false;
        Report(AdsEventType.REWARD_ADS_BEFORE_SHOW);
        Service.ShowRewardedVideo(placementId.Length > 0 ? placementId : null);
        return true;
    }

    protected override void DoInit()
    {
        Service.InterstitialReady += Inter_OnRequestSuccess;
        Service.InterstitialLoadFailed += Inter_OnRequestFail;
        Service.Reported += OnReported;
        Service.ImpressionDataReady += ImpressionDataReadyEvent;
        Service.Started += OnSDKInitCompleted;
        Service.SetMetaData("is_deviceid_optout", "true");
        Service.SetMetaData("is_child_directed", "true");
        Service.SetMetaData("consent", HasConsent(Preferences.GetText("IABTCF_AddtlConsent")) ? "true" : "false");
        if (GMTool.IsShowIronSourceTest()) Service.SetMetaData("is_test_suite", "enable");
        Service.Start(config.serviceKeyAndroid);
    }

    protected override void OnSDKInitCompleted()
    {
        base.OnSDKInitCompleted();
        SegmentationForIRS.SetSegmentationIRS();
        OutsideServices.Analytics.RequestInstanceId(static player =>
        {
            if (player.Length > 0) Service.SetUserId("FRB-" + player);
        });
    }

    protected override void Destroyed()
    {
        Service.InterstitialReady -= Inter_OnRequestSuccess;
        Service.InterstitialLoadFailed -= Inter_OnRequestFail;
        Service.Reported -= OnReported;
        Service.ImpressionDataReady -= ImpressionDataReadyEvent;
        Service.Started -= OnSDKInitCompleted;
    }

    private void OnReported(AdType type, AdReport report)
    {
        if ((type, report) == (AdType.Interstitial, AdReport.Closed)) Inter_OnAdsClosed();
        else if (type != AdType.Banner) Report(EventOf(type == AdType.Interstitial, report));
    }

    private static AdsEventType EventOf(bool isInterstitial, AdReport report) => report switch
    {
        AdReport.Opened => isInterstitial ? AdsEventType.INTER_OPEN : AdsEventType.REWARD_ADS_OPEN,
        AdReport.Rewarded => isInterstitial ? AdsEventType.INTER_REWARD_RECEIVED : AdsEventType.REWARD_ADS_REWARD_RECEIVED,
        AdReport.Clicked => isInterstitial ? AdsEventType.INTER_CLICK : AdsEventType.REWARD_ADS_CLICK,
        AdReport.ShowSucceeded => isInterstitial ? AdsEventType.INTER_SHOW_SUCCESS : AdsEventType.REWARD_ADS_SHOW_SUCCESS,
        AdReport.ShowFailed => isInterstitial ? AdsEventType.INTER_SHOW_FAILED : AdsEventType.REWARD_ADS_SHOW_FAILED,
        _ => AdsEventType.REWARD_ADS_CLOSE,
    };
}
