using Game.Config;
using Stage.Storage;

namespace Game.App;

/// <summary>How the asset loader works.</summary>
public sealed class R2_Config
{
    /// <summary>How many requests load at the same time; below 1, ten start each frame.</summary>
    public int maxLoaders { get; set; } = 5;

    /// <summary>Seconds to wait for the list of bundles before the shipped one is taken.</summary>
    public float manifestTimeOut { get; set; } = 3;

    public R2_URLConfig urlConfig { get; set; } = new();

    /// <summary>The set-up of this installation. Without hosts nothing is asked of the web that has no full address.</summary>
    public static R2_Config Default()
    {
        var bundles = Settings.Get("ASSET_BUNDLES", ContentDelivery.Host.Length > 0 ? ContentDelivery.Url("ab/") : "");
        TestAssetBundle.StoreProductionAssetBundleURL(bundles);
        var tested = TestAssetBundle.GetAppliedAssetBundleURL();
        return new R2_Config
        {
            urlConfig = new R2_URLConfig
            {
                localPath = "r2",
                webPath = ContentDelivery.Host,
                assetBundlePath = string.IsNullOrWhiteSpace(tested) ? bundles : tested,
            },
        };
    }
}
