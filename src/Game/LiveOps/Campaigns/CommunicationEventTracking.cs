using Game.Analytics;

namespace Game.LiveOps;

/// <summary>Reports what comes of pop-up campaigns and reminders.</summary>
public static class CommunicationEventTracking
{
    public static void LogIgPopupReady(string id) => Log("igpopup_ready", ("id", id));

    public static void LogIgPopupImpression(string id) => Log("igpopup_imp", ("id", id), ("location", "home"));

    public static void LogIgPopupClick(string id, string action) => Log("igpopup_click", ("id", id), ("action", action));

    public static void LogIgPopupClose(string id) => Log("igpopup_close", ("id", id));

    public static void LogLnOpen(string id, string action)
    {
        if (!string.IsNullOrWhiteSpace(id)) Log("ln_open", ("id", id), ("action", action));
    }

    private static void Log(string name, params (string Key, string Value)[] values) =>
        AnalyticsHelper.Instance.LogEventWithAccummulatedUpdate(name, values.ToDictionary(static pair => pair.Key, static pair => (object?)pair.Value));
}
