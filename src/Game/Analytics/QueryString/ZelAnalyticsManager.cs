using System.Collections;
using Game.Config;
using Stage.Device;
using Stage.Nodes;
using Stage.Routines;

namespace Game.Analytics.QueryString;

/// <summary>Reports sessions, counted events and the player to a server that reads them from addresses, one small request at a time.</summary>
/// <remarks>
/// Nothing starts it in the running game. It starts by itself with its component, and sends nothing before <see cref="Set"/> has
/// named a host. What could not be sent waits in a file for the next run.
/// </remarks>
public sealed partial class ZelAnalyticsManager : MonoSingleton<ZelAnalyticsManager>
{
    private const string SDK_VERSION = "1.0";
    private const double SecondsBeforeRetry = 5, SecondsBetweenRequests = 0.2;

    private readonly List<Event> _eventQueue = new(16);
    private Queue? _connectionQueue;
    private SessionTracking? _sessionTracking;
    private bool _isSuspended = true;
    private bool _isProcessingConnection;

    public bool IsWanted { get; set; } = true;

    /// <summary>Scheme and host, without a slash at the end.</summary>
    public string AppHost { get; private set; } = "";

    public string AppKey { get; private set; } = "";

    /// <summary>In seconds; what waits is sent at the latest after that.</summary>
    public int UpdateInterval { get; private set; } = 60;

    /// <summary>So many events make a request.</summary>
    public int EventSendThreshold { get; private set; } = 10;

    public int QueueLimit { get; private set; } = 1024;

    public int MaxRetries { get; private set; } = 5;

    private bool IsReporting => IsWanted && AppHost.Length > 0;

    private Queue Requests => _connectionQueue ??= new Queue(QueueLimit);

    private SessionTracking Session => _sessionTracking ??= new SessionTracking();

    public void Set(string appHost, string appKey, int updateInterval = 60, int eventSendThreshold = 10, int queueLimit = 1024, int maxRetries = 5) =>
        (AppHost, AppKey, UpdateInterval, EventSendThreshold, QueueLimit, MaxRetries) = (appHost, appKey, updateInterval, eventSendThreshold, queueLimit, maxRetries);

    /// <summary>Keeps the event until there are enough of them.</summary>
    public void RecordEvent(Event happened)
    {
        if (!IsReporting) return;
        _eventQueue.Add(happened);
        FlushEvents(EventSendThreshold);
    }

    /// <summary>Sends what waits if it is so many.</summary>
    public void FlushEvents(int threshold)
    {
        if (_eventQueue.Count == 0 || _eventQueue.Count < threshold) return;
        Ask("events", "[" + string.Join(',', _eventQueue.Select(static one => one.JSONSerialize())) + "]");
        _eventQueue.Clear();
    }

    public void UpdateProfile(string name, IReadOnlyDictionary<string, string>? custom = null)
    {
        var profile = new Dictionary<string, string> { ["name"] = name };
        foreach (var (key, value) in custom ?? new Dictionary<string, string>()) profile[key] = value;
        Ask("user_details", QueryJson.Of(profile));
    }

    /// <param name="increasingFields">Names of values in the data that the server adds up.</param>
    public void RecordUserData(IReadOnlyDictionary<string, object?> data, IReadOnlyList<string>? increasingFields = null, IReadOnlyDictionary<string, string>? segmentation = null) =>
        Ask("record", $"{{\"data\":{QueryJson.Of(data)},\"segmentation\":{QueryJson.Of(segmentation ?? new Dictionary<string, string>())},\"increasingFields\":{QueryJson.Of(increasingFields ?? [])}}}");

    /// <summary>The player came by this campaign.</summary>
    public void Attribute(string campaign_id)
    {
        if (IsReporting) Add(CampaignPath + QueryJson.Escape(campaign_id));
    }

    protected override void Started()
    {
        Resume();
        Run(FlushByTime());
    }

    protected override void Noticed(AppNotice notice)
    {
        if (notice == AppNotice.Resumed) Resume();
        else if (notice is AppNotice.Paused or AppNotice.Quitting) Suspend();
    }

    /// <summary>Begins a session, and reports the one before.</summary>
    private void Resume()
    {
        if (!_isSuspended) return;
        _isSuspended = false;
        if (!IsReporting) return;
        if (Session.HasSession) Ask("session", Session.JSONSerialize(), $"&sdk_version={SDK_VERSION}&metrics={QueryJson.Escape(Session.MetricString)}");
        Session.Resume(Metrics());
    }

    private void Suspend()
    {
        if (_isSuspended) return;
        _isSuspended = true;
        if (!IsReporting) return;
        FlushEvents(0);
        Session.Suspend();
    }

    private IEnumerator FlushByTime()
    {
        while (true)
        {
            yield return Wait.RealSeconds(UpdateInterval);
            if (!_isSuspended && IsReporting) FlushEvents(0);
        }
    }

    private static string Metrics() => QueryJson.Of(new Dictionary<string, string>
    {
        ["_device"] = DeviceInfo.Model, ["_os"] = DeviceInfo.System, ["_locale"] = DeviceLanguage.Tag, ["_app_version"] = GameConsts.VERSION,
    });
}
