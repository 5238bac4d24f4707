namespace Game.Config;

/// <summary>One advertising network: its keys, which are settings, and how long it waits between requests, in seconds.</summary>
public class AdsNetworkConfig
{
    public string id = "IronSource";
    public string serviceKeyAndroid = "";
    public string serviceKeyIOS = "";
    public string interPlacement = "";
    public float initDelay;
    public float retryDelay;
    public float retryResetDelay;
    public float requestInterval;
}
