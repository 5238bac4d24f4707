namespace Game.Config;

/// <summary>The pace of full-screen breaks.</summary>
public class AdsIntervalConfig
{
    public string type = "is";
    public float adsInterval = 1;
}
