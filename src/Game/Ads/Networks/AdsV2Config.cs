using Game.Config;
using Stage.Device;

namespace Game.Ads;

/// <summary>Which networks serve this player, in which order, and how many interstitials they keep ready.</summary>
public sealed class AdsV2Config
{
    private const int MegabytesPerAd = 512;

    public int maxCache = 3, minCache = 1;
    public float checkAdsInterval = 1, scheduleCheckExpire = 1;

    /// <summary>Ads are asked for during songs too.</summary>
    public bool ignoreRequestValidator;

    /// <summary>Ids of networks, the first choice first.</summary>
    public List<string> interQueue = [], rewardQueue = [], bannerQueue = [];

    public List<AdsNetworkConfig> adNetworkConfigs = [];

    /// <summary>As many as the device has room for.</summary>
    public int targetNAdsCache => Math.Max(minCache, Math.Min(Math.Min(maxCache, adNetworkConfigs.Count), DeviceInfo.MemoryMegabytes / MegabytesPerAd));

    /// <summary>As the remote configuration has it for the player's country.</summary>
    public static AdsV2Config Of(ZelAdsV2Config remote)
    {
        var config = new AdsV2Config
        {
            maxCache = remote.maxCache, minCache = remote.minCache, scheduleCheckExpire = remote.scheduleCheckExpire,
            ignoreRequestValidator = remote.allowInGameAdsRequest, adNetworkConfigs = remote.adNetworks,
            interQueue = GetRegion(remote.interQueue), rewardQueue = GetRegion(remote.rewardQueue), bannerQueue = GetRegion(remote.bannerQueue),
        };
        if (GetIronSourceId() is { Length: > 0 } key && config.GetConfig(AdsV2.AD_ID) is { } network) network.serviceKeyAndroid = network.serviceKeyIOS = key;
        return config;
    }

    /// <summary>The first entry of that name; null when there is none.</summary>
    public AdsNetworkConfig? GetConfig(string adsNetworkId)
    {
        var found = adNetworkConfigs.Find(network => network.id == adsNetworkId);
        if (found == null) LogV2.LogWarning(LogV2Type.ADS, $"No config found for adsNetwork Id <{adsNetworkId}>");
        return found;
    }

    /// <summary>The entry that names the player's country, else the last one for all others.</summary>
    internal static List<string> GetRegion(IReadOnlyList<AdsInstanceRegionConfig> regions)
    {
        var country = GeoLocationManager.GetCountryCode().ToUpperInvariant();
        return (regions.FirstOrDefault(region => region.countries.Contains(country))
            ?? regions.LastOrDefault(static region => region.countries.Contains(AdsInstanceRegionConfig.DefaultCountry)))?.GetAdsInstance() ?? [];
    }

    /// <summary>A test may give the player another key: each option is a key and a label with # between them.</summary>
    private static string? GetIronSourceId()
    {
        var tests = AbtestController.Instance;
        return tests.GetOptionAb(ABName.AB_TEST_IRONSR_ID) >= 0 && tests.GetDataOptionAb(ABName.AB_TEST_IRONSR_ID).Split('#') is [var key, _, ..] ? key : null;
    }
}
