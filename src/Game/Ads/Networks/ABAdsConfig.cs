namespace Game.Ads;

/// <summary>The pace at which ads are asked for, where a test of the player changes it. In seconds.</summary>
public sealed class ABAdsConfig
{
    public float checkAdsInterval = 1;
    public float retryDelay = 1;
    public float requestInterval = 1;
}
