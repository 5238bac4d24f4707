namespace Game.Analytics;

/// <summary>What the game reports of its use: named events with a few values each.</summary>
/// <remarks>
/// Every operation ends in <see cref="LogNormalAnalyticMultipleKeyValue(string, IReadOnlyDictionary{string, object})"/>, which
/// any thread may call. The others keep counts and belong to the main thread.
/// </remarks>
public sealed partial class AnalyticsHelper : MonoSingleton<AnalyticsHelper>
{
    private static readonly HashSet<string> dropped =
    [
        "get_midi_start", "get_midi_success_trove", "get_midi_success_s3", "get_midi_fail_trove", "get_midi_fail_s3",
        "get_mp3_start", "get_mp3_success_trove", "get_mp3_success_s3", "get_mp3_fail_trove", "get_mp3_fail_s3",
        "parse_midi_start", "parse_midi_success", "parse_midi_fail",
        "language_setting_show", "language_setting_choose", "language_setting_close",
        "Open scene", "loading_result",
    ];

    /// <summary>Raised at once for every event that counts, on the thread that reports it.</summary>
    public static event Action<string, IReadOnlyDictionary<string, object?>>? Sent;

    /// <summary>Off, events only reach the log.</summary>
    public bool useFirebaseAnalytics { get; set; } = true;

    /// <summary>Reports an event. The values are copied, so the caller may go on using its map.</summary>
    public void LogNormalAnalyticMultipleKeyValue(string name, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (dropped.Contains(name)) return;
        var values = parameters == null ? [] : new Dictionary<string, object?>(parameters);
        if (useFirebaseAnalytics)
        {
            MainThread.Do(() => Forward(name, values));
            Sent?.Invoke(name, values);
        }
        DebugLog(name, values);
    }

    /// <summary>An event with several values, given as key, value, key, value. Pairs without a key or value are left out.</summary>
    public void LogNormalAnalyticMultipleKeyValue(string name, params object?[]? list) =>
        LogNormalAnalyticMultipleKeyValue(name, ReadPairs(list ?? []));

    public void LogNormalAnalytic(string name, string? paramKey = "", string? paramValue = "") =>
        LogNormalAnalyticMultipleKeyValue(name, [paramKey, paramValue]);

    public void LogNormalAnalyticParamInt(string name, string paramKey, int paramValue) =>
        LogNormalAnalyticMultipleKeyValue(name, [paramKey, paramValue]);

    public void LogDevError(string info) => LogNormalAnalytic("dev_error", "info", info);

    // Writing down what nobody reads would cost more than the event itself.
    private static bool IsWrittenDown => LogV2.GetListTagHash.Contains(LogV2Type.EVENT_ANALYTICS);

    /// <summary>Writes an event to the log, where its tag is enabled.</summary>
    public void DebugLog(string eventName, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (!IsWrittenDown) return;
        var name = MyFireBaseAnalytic.ValidateFirebaseName(eventName);
        LogV2.Log(LogV2Type.EVENT_ANALYTICS, parameters == null ? "Log Event:" + name : $"Log Event:{name}, param->{JsonMapper.Write(parameters)}");
    }

    private static void Forward(string name, Dictionary<string, object?> values)
    {
        if (values.Count == 0) MyFireBaseAnalytic.Instance.LogNormal(name, "", "", "", "");
        else MyFireBaseAnalytic.Instance.LogNormalDic(name, values);
    }

    private static Dictionary<string, object?> ReadPairs(object?[] list)
    {
        var values = new Dictionary<string, object?>(list.Length / 2);
        for (var i = 0; i + 1 < list.Length; i += 2)
        {
            if (list[i] is not (string or null) || (list[i] is string { Length: > 0 } known && values.ContainsKey(known)))
            {
                LogV2.LogError(LogV2Type.EVENT_ANALYTICS, $"Something wrong while parsing parameter: {list[i]} is no new name");
                break;
            }
            if (list[i] is string { Length: > 0 } key && list[i + 1] is { } value) values.Add(key, value);
        }
        return values;
    }
}
