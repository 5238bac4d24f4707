using Game.Config;
using Stage.Storage;

namespace Game.Analytics;

// Events with numbers, those for attribution, and what is known of the player.
public partial class AnalyticsHelper
{
    /// <summary>Raised for every event of the attribution service.</summary>
    public static event Action<string, IReadOnlyDictionary<string, string>>? SentToAttribution;

    /// <summary>Raised when something about the player is known anew: its name and value.</summary>
    public static event Action<string, string>? UserPropertySet;

    public void LogNormalAnalyticParamInt(string name, string key, int value) => Send(name, new Dictionary<string, object> { [key] = value });

    public void LogIntAnalyticDic(string name, IReadOnlyDictionary<string, int> values) =>
        Send(name, values.ToDictionary(static entry => entry.Key, static entry => (object)entry.Value));

    public void LogAFAnalyticDic(string name, IReadOnlyDictionary<string, string> values)
    {
        if (ConfigManager.Instance.configsFrb is not { ENABLE_APPFLYER: false }) SentToAttribution?.Invoke(name, values);
    }

    /// <summary>Sends the event on every second call, over all runs.</summary>
    public void LogEventPer2Times(string name)
    {
        var calls = Preferences.GetInt(name + "_count");
        if (calls % 2 == 1) LogNormalAnalytic(name);
        Preferences.SetInt(name + "_count", calls + 1);
    }

    public void AddFirebaseUserProperties(string name, string value) => UserPropertySet?.Invoke(name, value);

    public void LogSongClick(ConfigSongDataItem song, string songMode) =>
        LogNormalAnalyticMultipleKeyValue("song_click", "song_id", song.IdToString, "song_mode", songMode);
}
