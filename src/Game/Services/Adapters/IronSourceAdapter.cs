using Stage.Storage;

namespace Game.Services;

/// <summary>Takes the kit's requests for videos to the mediation service, and the service's reports back.</summary>
public sealed class IronSourceAdapter : AdAdapter
{
    private readonly ISInterstitialLogic _interLogic = new();
    private readonly ISRewardedVideoLogic _rewardedLogic = new();

    public override AdLogic interstitial => _interLogic;

    public override AdLogic rewardVideo => _rewardedLogic;

    private static IAdMediation Service => OutsideServices.Videos;

    public override string GetServiceKey() => Settings.Secret("IronSourceKey") ?? "";

    public override void Init(Action<bool> onComplete)
    {
        SetUserId(ZelGDK.User.UserId);
        ZelGDK.SetCallback_OnUserIdUpdated(SetUserId);
        Service.SetMetaData("is_child_directed", "true");
        Service.SetMetaData("is_deviceid_optout", "true");
        if (GMTool.IsShowIronSourceTest()) Service.SetMetaData("is_test_suite", "enable");
        Service.InterstitialReady += _interLogic.OnAdLoadSuccess;
        Service.InterstitialLoadFailed += _interLogic.OnAdLoadFailed;
        Service.Reported += OnReported;
        Service.Started += () => onComplete(true);
        Service.Start(GetServiceKey());
    }

    public override void SetUserId(string userId)
    {
        if (string.IsNullOrWhiteSpace(userId))
            GDKDebug.LogWarning("[IS] userId is null or empty");
        else
            Service.SetUserId(userId);
    }

    private void OnReported(AdType type, AdReport report)
    {
        var logic = type == AdType.Interstitial ? interstitial : rewardVideo;
        switch (report)
        {
            case AdReport.Opened:
                logic.OnAdOpen();
                break;
            case AdReport.Rewarded:
                logic.OnAdReward();
                break;
            case AdReport.Clicked:
                logic.OnAdClicked();
                break;
            case AdReport.ShowSucceeded:
                logic.OnAdShowSucceeded();
                break;
            case AdReport.ShowFailed:
                logic.OnAdShowFailed();
                break;
            case AdReport.Closed:
                logic.OnAdClosed();
                break;
        }
    }

    private sealed class ISInterstitialLogic : AdLogic
    {
        protected override AdType adType => AdType.Interstitial;

        protected override bool isAdReady => Service.IsInterstitialReady;

        protected override void RequestAd() => Service.LoadInterstitial();

        protected override void ShowAd() => Service.ShowInterstitial();
    }

    private sealed class ISRewardedVideoLogic : AdLogic
    {
        protected override AdType adType => AdType.VideoReward;

        protected override bool isAdReady => Service.IsRewardedVideoAvailable;

        /// <summary>The service loads them by itself.</summary>
        protected override void RequestAd() { }

        protected override void ShowAd() => Service.ShowRewardedVideo(context?.placementName);
    }
}
