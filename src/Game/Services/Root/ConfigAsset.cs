namespace Game.Services;

/// <summary>The kit's settings, as they ship with a build in services/ZelGDKConfig.json.</summary>
public class ConfigAsset
{
    public AdModuleConfig ad = new();
    public AnalyticsConfig analytics = new();
    public SDKConfig common = new();
    public RemoteConfigConfig remoteConfig = new();
    public FPSConfig fpsConfig = new();

    /// <summary>Whether the kit watches the sound output.</summary>
    public bool enableAudioModule = true;

    /// <summary>Whether the player is asked for consent at the start.</summary>
    public bool autoGetConsent = true;

    /// <summary>Whether the country is looked up at the start.</summary>
    public bool enableGeoLocation;

    /// <summary>Whether the time is asked of a server at the start.</summary>
    public bool enableServerTime;
}
