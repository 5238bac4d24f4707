namespace Game.Services;

/// <summary>Takes the kit's events to one service.</summary>
public abstract class AnalyticsAdapter : Adapter2
{
    /// <summary>What a service never gets that gets everything else.</summary>
    public List<string> NeverSend = [];

    /// <summary>All that a service gets that gets nothing else.</summary>
    public List<string> AlwaysSend = [];

    public abstract bool SendEventByDefault { get; }

    /// <summary>The parameters are good during the call only.</summary>
    public abstract void LogEvent(string eventNameToSend, Dictionary<string, object> parameters);

    public abstract void SetUserProperty(string key, string value);

    public bool IsForbidden(string eventName) => SendEventByDefault ? NeverSend.Contains(eventName) : !AlwaysSend.Contains(eventName);
}
