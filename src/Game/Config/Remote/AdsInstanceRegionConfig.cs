namespace Game.Config;

/// <summary>Which advertising networks serve some countries, in their order.</summary>
public class AdsInstanceRegionConfig
{
    public List<string> countries = [DefaultCountry];
    public List<string> android = ["IronSource"];
    public List<string> ios = ["IronSource"];

    public const string DefaultCountry = "default";

    public List<string> GetAdsInstance() => android;
}
