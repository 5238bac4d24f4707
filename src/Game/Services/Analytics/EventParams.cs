namespace Game.Services;

/// <summary>An event on its way to the services. Used again for another once it was sent.</summary>
public sealed class EventParams : IEventParamsBuilder, IPoolItem
{
    public string eventName { get; set; } = "";

    /// <summary>In the order in which they were added.</summary>
    public Dictionary<string, object> parameters { get; } = [];

    /// <summary>Empty, or what makes this event go out once and never again.</summary>
    public string funnelSignature { get; internal set; } = "";

    /// <summary>Says how often it was sent.</summary>
    public bool accumulated { get; internal set; }

    /// <summary>That count is the one of this run.</summary>
    public bool withinSession { get; internal set; }

    public bool doNotIncreaseCounter { get; internal set; }

    /// <summary>It went out without waiting for the frame.</summary>
    internal bool isLoggedImmediately { get; set; }

    /// <summary>The event says itself which adapters get it.</summary>
    public bool overrideConfig { get; internal set; }

    internal string[]? ignoreAdapterIds { get; set; }

    internal string[]? allowAdapterIds { get; set; }

    public bool IsFunnelEvent => funnelSignature.Length > 0;

    public bool IsAdapterForbidden(string adapterId)
    {
        if (ignoreAdapterIds is { Length: > 0 })
            return ignoreAdapterIds.Contains(adapterId);
        return allowAdapterIds is { Length: > 0 } && !allowAdapterIds.Contains(adapterId);
    }

    public void Reset()
    {
        eventName = funnelSignature = "";
        parameters.Clear();
        accumulated = withinSession = doNotIncreaseCounter = isLoggedImmediately = overrideConfig = false;
        ignoreAdapterIds = allowAdapterIds = null;
    }
}
