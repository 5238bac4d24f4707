namespace Game.Services;

/// <summary>Seconds that must have passed before a full page may be shown.</summary>
public sealed class AdCapping
{
    public float sinceAppOpen;
    public float sinceLastInterstitial = 15;
    public float sinceLastVideoReward = 10;
}
