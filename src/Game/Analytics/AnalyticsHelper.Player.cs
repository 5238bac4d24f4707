using Game.Services;

namespace Game.Analytics;

// What is known of the player and the device, and short ways to report it.
public partial class AnalyticsHelper
{
    /// <summary>Tells everything that is known of the player, at the start of a run.</summary>
    public void InitFirebaseSegment()
    {
        if (useFirebaseAnalytics) MyFireBaseAnalytic.Instance.InitialSegmentInGame();
    }

    public void AddFirebaseUserProperties(string name, string value)
    {
        if (useFirebaseAnalytics) MyFireBaseAnalytic.Instance.SegmentProperties(name, value);
    }

    /// <summary>Counts a song start among what is known of the player.</summary>
    public void AddFirebaseSegmentTimeStart()
    {
        if (useFirebaseAnalytics) MyFireBaseAnalytic.Instance.SegmentTimePlayStart();
    }

    /// <summary>Counts a song end among what is known of the player.</summary>
    public void AddFirebaseSegmentTimeEnd()
    {
        if (useFirebaseAnalytics) MyFireBaseAnalytic.Instance.SegmentTimePlayEnd();
    }

    public string OnlineStatus() => EventParamsExtension.ConnectionStatus;

    /// <summary>An event whose one value has the event's own name.</summary>
    public void LogOnline(string logEvent, string? paramEvent) => LogNormalAnalytic(logEvent, logEvent, paramEvent);

    public void LogEventOnline(string key, int data, string keyword) => LogNormalAnalyticParamInt(keyword, key, data);

    public void LogIntAnalyticDic(string name, IReadOnlyDictionary<string, int> dicParam) =>
        LogNormalAnalyticMultipleKeyValue(name, dicParam.ToDictionary(static entry => entry.Key, static entry => (object?)entry.Value));

    public void LogAnalyticDic(string name, IReadOnlyDictionary<string, object?> dicParam) => LogNormalAnalyticMultipleKeyValue(name, dicParam);

    /// <summary>For trackers: reaches the service if the name may, and counts nowhere else.</summary>
    public void LogRegisteredEvents(string eventName, IReadOnlyDictionary<string, object?> parameters)
    {
        DebugLog(eventName, parameters);
        MyFireBaseAnalytic.Instance.LogNormalDic(eventName, parameters);
    }
}
