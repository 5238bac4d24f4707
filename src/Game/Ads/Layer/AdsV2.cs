using Stage.Nodes;

namespace Game.Ads;

/// <summary>Asks the services kit for videos, and tells the game what becomes of them.</summary>
public sealed partial class AdsV2 : MonoSingleton<AdsV2>
{
    public const string AD_ID = "IronSource";

    /// <summary>Everything that happens to ads.</summary>
    public static event Action<AdsEvent>? eventHook;

    public static AdsV2 Api => Instance;

    private string cachePlacementId = "";

    /// <summary>Asks for a video.</summary>
    /// <returns>Whether one is coming: false when none is there or another one is being shown.</returns>
    public bool RewardAds_Show(string placementId)
    {
        cachePlacementId = placementId;
        return false;
    }

    /// <summary>Tells everybody that something happened.</summary>
    public void TriggerHook(AdsEventType eventType, string? adsNetworkId = null, AdsEvent? eventObject = null)
    {
        eventObject ??= new AdsEvent();
        (eventObject.type, eventObject.adsNetworkId, eventObject.placementId) = (eventType, adsNetworkId, cachePlacementId);
        LogV2.Log(LogV2Type.ADS, eventObject.ToString());
        eventHook?.Invoke(eventObject);
    }
}
