namespace Game.Services;

/// <summary>What the kit's own parts tell each other.</summary>
public abstract class GDKInternal
{
    /// <summary>Who hears of each paid view: the network, the adapter's id, the revenue.</summary>
    internal static Action<string, string, double>? _onAdImpression;

    internal static void RaiseAdImpression(string adNetwork, string adapterId, double revenue)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(_onAdImpression))
            GDKUtils.SafeInvoke(() => listener(adNetwork, adapterId, revenue));
    }
}
