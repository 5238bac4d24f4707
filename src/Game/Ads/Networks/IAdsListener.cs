namespace Game.Ads;

/// <summary>Hears what happens to the ads of a network.</summary>
public interface IAdsListener
{
    /// <param name="data">What the network says of a failure, if anything.</param>
    void HandleEvent(AdsNetworkBase network, AdsEventType evt, object? data);
}
