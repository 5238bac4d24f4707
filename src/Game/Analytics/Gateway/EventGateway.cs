using System.Globalization;
using Game.Services;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Analytics;

/// <summary>Takes events in the form that all of the maker's games share. It sends nothing: they are written down on this machine.</summary>
/// <remarks>Nothing makes it in the running game: "services/zelsdk-services.json" has it switched off.</remarks>
public sealed partial class EventGateway : Component, IEventGateway
{
    public const string Receiver = "gateway";

    /// <summary>Never raised: there is nothing to wait for, and whoever waits for it has no events to tell.</summary>
    public event Action<object, string?>? OnInitComplete
    {
        add { }
        remove { }
    }

    public static EventGateway? Instance { get; private set; }

    public bool IsInitialized => false;

    public CountlyConfiguration configuration { get; set; } = new();

    /// <summary>How the player came to the game, as the attribution service found out.</summary>
    public string InstallSource { get; private set; } = "";

    private static string Microseconds => ((DateTime.UtcNow - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMicrosecond).ToString(CultureInfo.InvariantCulture);

    public void SetInstallSource(string installSource) => InstallSource = installSource;

    public void LogEvent(string eventName) => LogEvent(eventName, []);

    public void LogEvent(string eventName, Dictionary<string, object> parameters)
    {
        if (configuration.EnableSendEvent) OutsideServices.Journal.Add(Receiver, eventName, parameters);
    }

    /// <summary>Adds what every event tells, and hands it to all who take it. Without a gateway it is lost.</summary>
    internal static void Dispatch(string name, Dictionary<string, object> values)
    {
        if (!Instance.IsAlive()) return;
        values["event_name"] = name;
        values["event_date"] = DateTime.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        values["event_timestamp"] = Microseconds;
        values["ep_zel_device_id"] = Preferences.GetText("zel_device_id");
        values["ep_zel_id"] = Preferences.GetText("ZEL_ID_GENERATE_MAPPING");
        values["ep_event_id"] = Guid.NewGuid().ToString();
        if (Instance!.configuration.EnableFirebaseEvent) ZelSDK.GetService<IFirebaseAnalytics>()?.LogEvent(name, values);
        Instance.LogEvent(name, values);
    }

    protected override void Created()
    {
        if (Instance.IsAlive()) Node.Destroy();
        else Instance = this;
    }

    [Template("EventGateway")]
    private static void Build(Node node) => node.Add<EventGateway>();
}
