namespace Game.Ads;

// Rewarded videos and banners, where the network has them.
public abstract partial class AdsNetworkBase
{
    public virtual bool RewardAds_IsSupported => false;

    public virtual bool RewardAds_HasCached => false;

    public bool RewardAds_isRequestSucceed { get; private set; }

    public bool RewardAds_IsRequesting { get; private set; }

    public bool RewardAds_CanRequest => isInited && !RewardAds_isRequestSucceed && !RewardAds_IsRequesting;

    public virtual bool BannerAd_IsSupported => false;

    public bool BannerAd_IsRequestSucceed { get; private set; }

    public bool BannerAd_IsRequesting { get; private set; }

    public virtual bool RewardAds_Request()
    {
        if (!isInited) return Refuse("RewardAds_Request");
        (RewardAds_isRequestSucceed, RewardAds_IsRequesting) = (false, true);
        return true;
    }

    /// <returns>Whether the network shows it now.</returns>
    public virtual bool RewardAds_Show(string placementId)
    {
        if (!isInited || !RewardAds_IsSupported) return Refuse("RewardAds_Show");
        RewardAds_isRequestSucceed = false;
        return true;
    }

    public virtual bool BannerAd_Request()
    {
        if (!isInited || !BannerAd_IsSupported || BannerAd_IsRequesting) return Refuse("BannerAd_Request");
        Report(AdsEventType.BANNERADS_REQUEST);
        (BannerAd_IsRequestSucceed, BannerAd_IsRequesting) = (false, true);
        return true;
    }

    public virtual bool BannerAd_Show()
    {
        if (!isInited || !BannerAd_IsSupported || !BannerAd_IsRequestSucceed) return Refuse("BannerAd_Show");
        Report(AdsEventType.BANNERADS_SHOW);
        return true;
    }

    public virtual bool BannerAd_Hide()
    {
        if (!isInited || !BannerAd_IsSupported) return Refuse("BannerAd_Hide");
        Report(AdsEventType.BANNERADS_HIDE);
        return true;
    }

    protected void RewardAds_OnRequested(bool isLoaded)
    {
        (RewardAds_isRequestSucceed, RewardAds_IsRequesting) = (isLoaded, false);
        Report(isLoaded ? AdsEventType.REWARD_ADS_LOAD_SUCCESS : AdsEventType.REWARD_ADS_LOAD_FAILED);
    }

    protected void BannerAd_OnRequested(bool isLoaded, object? data = null)
    {
        (BannerAd_IsRequestSucceed, BannerAd_IsRequesting) = (isLoaded, false);
        Report(isLoaded ? AdsEventType.BANNERADS_REQUEST_SUCCESS : AdsEventType.BANNERADS_REQUEST_FAILED, data);
    }
}
