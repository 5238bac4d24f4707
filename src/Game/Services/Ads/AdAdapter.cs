namespace Game.Services;

/// <summary>The kit's side of a mediation service.</summary>
public abstract class AdAdapter : Adapter2
{
    public abstract AdLogic interstitial { get; }

    public abstract AdLogic rewardVideo { get; }

    public abstract void SetUserId(string userId);
}
