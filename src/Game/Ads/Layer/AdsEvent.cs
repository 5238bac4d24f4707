namespace Game.Ads;

/// <summary>One thing that happened to an ad.</summary>
public sealed class AdsEvent
{
    public AdsEventType type;

    /// <summary>The network that caused it; null where none is to be named.</summary>
    public string? adsNetworkId;

    /// <summary>Seconds since it was asked for.</summary>
    public float responseTime;
    public int retryCount;
    public float initDuration;

    /// <summary>The offer whose video was asked for last.</summary>
    public string placementId = "";
    public int errorCode;
    public string errorMessage = "";

    public override string ToString()
    {
        if (string.IsNullOrEmpty(adsNetworkId)) return type.ToString();
        return errorCode != 0 || errorMessage.Length > 0
            ? $"{adsNetworkId} : {type} - errorCode:{errorCode} errorMessage:{errorMessage}"
            : $"{adsNetworkId} : {type} - responseTime:{responseTime} retryCount:{retryCount}";
    }
}
