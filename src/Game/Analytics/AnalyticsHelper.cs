using Game.Config;

namespace Game.Analytics;

/// <summary>What the game reports of its use: named events with a few values each.</summary>
public partial class AnalyticsHelper
{
    public static AnalyticsHelper Instance { get; } = new();

    /// <summary>Raised for every event; the services that pass events on listen here.</summary>
    public static event Action<string, IReadOnlyDictionary<string, object>>? Sent;

    public void LogNormalAnalytic(string name, string key = "", string value = "") =>
        Send(name, key.Length == 0 ? [] : new Dictionary<string, object> { [key] = value });

    /// <summary>An event with several values, given as key, value, key, value.</summary>
    public void LogNormalAnalyticMultipleKeyValue(string name, params object[] keyValues)
    {
        var values = new Dictionary<string, object>();
        for (var i = 0; i + 1 < keyValues.Length; i += 2) values[keyValues[i].ToString() ?? ""] = keyValues[i + 1];
        Send(name, values);
    }

    public void LogSongPreview(ConfigSongDataItem song) => LogNormalAnalytic("song_preview", "song_id", song.IdToString);

    private static void Send(string name, Dictionary<string, object> values) => Sent?.Invoke(name, values);
}
