using System.Text.Json.Serialization;

namespace Game.Services;

/// <summary>What the player answered.</summary>
public sealed class ConsentData : IJsonFile
{
    /// <summary>Whether the player may be followed across apps.</summary>
    public ZelGDK.Consent.Status att;

    public bool consentAlreadyShown;
    public bool canRequestAds;

    /// <summary>How older files call it.</summary>
    [JsonInclude, JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    internal bool? canShowAds
    {
        get => null;
        set => canRequestAds = value ?? canRequestAds;
    }
}
