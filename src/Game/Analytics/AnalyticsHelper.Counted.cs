using System.Collections;
using Stage.Storage;

namespace Game.Analytics;

// Events that tell how often they came, or that come only at certain numbers.
public partial class AnalyticsHelper
{
    private const string CountName = "accumulated_count";
    private const string CountKey = CountName + "_";

    /// <summary>Which event of its name comes next, over all runs: 1 for the first.</summary>
    public static int GetAccumulatedCount(string name) => Preferences.GetInt(CountKey + name, 1);

    public static void SetAccummulatedCount(string name, int count) => Preferences.SetInt(CountKey + name, count);

    /// <summary>An event with nothing but its number.</summary>
    public void LogNormal(string eventName) => LogEventWithAccummulatedUpdate(eventName, null);

    /// <inheritdoc cref="LogNormal"/>
    public void LogWithAccumulatedCount(string event_name) => LogNormal(event_name);

    /// <summary>Adds the event's number to the map, unless it has one already.</summary>
    public void LogEventWithAccummulatedUpdate(string eventName, Dictionary<string, object?>? parameters)
    {
        parameters ??= [];
        if (!parameters.ContainsKey(CountName)) parameters[CountName] = TakeNumber(eventName);
        LogNormalAnalyticMultipleKeyValue(eventName, parameters);
    }

    /// <summary>Counts a step of the player, and reports it at the numbers of the list only.</summary>
    public static void LogEventWithNumber(string name, string playerPref, IReadOnlyList<int>? config, params object?[]? list)
    {
        if (name.Length == 0 || playerPref.Length == 0 || config == null) return;
        var number = Preferences.GetInt(playerPref, 1);
        if (config.Contains(number)) Instance.LogNormalAnalyticMultipleKeyValue($"{name}_{number}", list);
        Preferences.SetInt(playerPref, number + 1);
    }

    /// <summary>Reports every second call, over all runs.</summary>
    public void LogEventPer2Times(string event2Name)
    {
        var calls = Preferences.GetInt(event2Name + "_count");
        if (calls % 2 == 1) LogNormalAnalytic(event2Name);
        Preferences.SetInt(event2Name + "_count", calls + 1);
    }

    /// <summary>Reports the event in the next frame.</summary>
    public void DelayLog(string eventName)
    {
        Run(Steps());

        IEnumerator Steps()
        {
            yield return null;
            LogNormalAnalytic(eventName);
        }
    }

    private static int TakeNumber(string name)
    {
        var number = GetAccumulatedCount(name);
        SetAccummulatedCount(name, number + 1);
        return number;
    }
}
