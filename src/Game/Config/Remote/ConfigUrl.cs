namespace Game.Config;

/// <summary>Where a region's configuration is.</summary>
public class ConfigUrl
{
    public string url = ContentDelivery.Url("ConfigGenenal/android_region.json");
    public string meta = ContentDelivery.Url("ConfigGenenal/android_region.meta");
}
