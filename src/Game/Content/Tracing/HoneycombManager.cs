using Stage.Storage;

namespace Game.Content;

/// <summary>Knows the steps that the content client is in, and tells telemetry of those that are done. Without an address in the settings nothing leaves this machine.</summary>
public static class HoneycombManager
{
    private const int SEND_REQUENCY = 5000;

    // The environments of the content service have their own data sets, with keys of their own. The last takes all other addresses.
    private static readonly (string Address, string DataSet, string Key)[] environments =
    [
        ("SongServiceUrl", "ms-vdk", "TelemetryKey"), ("SongServiceUrlStaging", "ms-vdk-staging", "TelemetryKeyStaging"),
        ("SongServiceUrlQC", "ms-vdk-qc", "TelemetryKeyQC"), ("", "ms-vdk-dev", "TelemetryKeyDev"),
    ];

    private static readonly Lock listing = new();
    private static readonly List<Activity> activities = [];

    private static HoneycombService? service;

    /// <summary>What is being done, in the order in which it began.</summary>
    public static IReadOnlyList<Activity> Activities
    {
        get
        {
            lock (listing) return [.. activities];
        }
    }

    /// <summary>Begins to send, where the settings name an address for telemetry.</summary>
    /// <param name="endpoint">The content service that is used.</param>
    public static void Initialize(string endpoint)
    {
        if (Settings.Get("TelemetryUrl") is not { Length: > 0 } host || service != null) return;
        var (_, dataSet, key) = Array.Find(environments, known => known.Address.Length == 0 || Utils.GetHost(Settings.Get(known.Address, "")) is { Length: > 0 } name && name == Utils.GetHost(endpoint));
        service = new HoneycombService(host.TrimEnd('/'), Settings.Secret(key) ?? Settings.Secret("TelemetryKey") ?? "") { DefaultDataSet = dataSet };
        _ = FlushByItself(service);
    }

    internal static void AddActivity(Activity activity)
    {
        lock (listing) activities.Add(activity);
    }

    internal static void RemoveActivity(Activity activity)
    {
        lock (listing) activities.Remove(activity);
    }

    internal static void Send(TraceData record)
    {
        if (service == null || !record.samplingStatus) return;
        service.QueueEvent(new HoneycombEvent(service.DefaultDataSet, DateTimeOffset.FromUnixTimeMilliseconds(record.startTime), record.ToEvent()));
    }

    private static async Task FlushByItself(HoneycombService service)
    {
        while (true)
        {
            await Task.Delay(SEND_REQUENCY).ConfigureAwait(false);
            await service.Flush().ConfigureAwait(false);
        }
    }
}
