namespace Game.Services;

/// <summary>Ads as a service of their own. The game has none: it goes through <see cref="ZelGDK.Ads"/>.</summary>
public interface IAds : IZelSDKService
{
    event Action? InterstitialRequestSucceededCallback, InterstitialRequestFailedCallback, InterstitialReadyCallback, InterstitialLoadFailedCallback,
        InterstitialOpenedCallback, InterstitialClosedCallback, InterstitialShowSucceededCallback, InterstitialShowFailedCallback, InterstitialClickedCallback;

    event Action? RewardedVideoReadyCallback, RewardedVideoNotReadyCallback, RewardedVideoShowFailedCallback, RewardedVideoOpenedCallback,
        RewardedVideoClosedCallback, RewardedCallback, RewardedVideoClickCallback;

    event Action? BannerRequestSucceededCallback, BannerRequestFailedCallback, BannerAdsClickCallback, BannerShowCallback;

    string UserId { get; set; }

    void Init(string appKey);

    void Init(string appKey, params AdType[] adUnits);

    AdPlacement getPlacementInfo(string name);

    bool IsAdReady(AdType type);

    void RequestFullAds();

    void ShowFullAds();

    void ShowFullAds(string placementName);

    void ShowVideoAds();

    void ShowVideoAds(string placementName);

    void RequestBanner(BannerPosition position);

    void RequestBanner(BannerPosition position, string placementName);

    void DestroyBanner();

    void ShowBanner();

    void HideBanner();
}
