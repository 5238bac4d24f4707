namespace Game.Config;

/// <summary>The advertising networks, and how many breaks are kept ready.</summary>
public class ZelAdsV2Config
{
    public int maxCache = 3;
    public int minCache = 1;
    public int doubleAdsRate;
    public bool allowInGameAdsRequest;
    public float scheduleCheckExpire = 1;
    public List<AdsInstanceRegionConfig> interQueue = [new()];
    public List<AdsInstanceRegionConfig> rewardQueue = [new()];
    public List<AdsInstanceRegionConfig> bannerQueue = [new()];
    public List<AdsNetworkConfig> adNetworks = [new()];
    public bool enableBanner;
}
