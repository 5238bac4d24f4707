using Stage.Storage;

namespace Game.Analytics;

public partial class AnalyticsHelper
{
    /// <summary>An event with the number of earlier ones of its name.</summary>
    public void LogNormal(string name, params object[] keyValues) =>
        LogNormalAnalyticMultipleKeyValue(name, [.. keyValues, "accumulated_count", CountBefore(name)]);

    /// <summary>How often the event was sent before, in all runs; counts this one.</summary>
    private static int CountBefore(string name)
    {
        var count = Preferences.GetInt(name);
        Preferences.SetInt(name, count + 1);
        return count;
    }
}
