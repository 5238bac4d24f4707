using Game.Config;
using Stage.Storage;

namespace Game.Analytics;

// Events that once had another name.
public partial class AnalyticsHelper
{
    private readonly Dictionary<string, string> standardizedEventOldNames = [];

    /// <summary>Reads the old names, and lets the trackers report.</summary>
    protected override void Created()
    {
        foreach (var line in (Resources.Text("services/OldEvents") ?? "").Split('\n'))
        {
            if (line.Split(',') is [var name, var old]) standardizedEventOldNames[name.Trim()] = old.Trim();
        }
        FPSTracker.Instance.logEventFunction = LogRegisteredEvents;
        LaunchTimeTracker.Instance.logEventFunction = LogRegisteredEvents;
    }

    private static AnalyticsOptions Naming => ConfigManager.Instance.configsFrb?.AnalyticOption ?? AnalyticsOptions.STANDARDIZED;

    private static bool UsesOldNames => Naming is AnalyticsOptions.OLD or AnalyticsOptions.ALL;

    private static bool UsesNewNames => Naming is AnalyticsOptions.STANDARDIZED or AnalyticsOptions.ALL;

    /// <summary>Calls back with the names under which the event is wanted: the old one, the new one or both.</summary>
    public void LogStandardizedEvent(string name, Action<string>? onLogOldEvent, Action<string>? onLogStandardizedEvent)
    {
        if (UsesOldNames) onLogOldEvent?.Invoke(ConvertToOldEventName(name));
        if (UsesNewNames) onLogStandardizedEvent?.Invoke(name);
    }

    public string ConvertToOldEventName(string name) => standardizedEventOldNames.GetValueOrDefault(name, name);
}
