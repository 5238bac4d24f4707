using Game.Config;
using Stage.Storage;

namespace Game.Analytics;

// Events that once had another name.
public partial class AnalyticsHelper
{
    private readonly Dictionary<string, string> standardizedEventOldNames = [];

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
