namespace Game.Analytics;

/// <summary>Puts any event into the form of the event gateway.</summary>
public static class EGHelper
{
    public static void LogEvent(string eventName, IReadOnlyDictionary<string, object> param) =>
        EventGateway.Dispatch(eventName, param.ToDictionary(static entry => "ep_" + entry.Key, static entry => entry.Value));
}
