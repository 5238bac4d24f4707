using Game.Services;
using Stage.Device;
using Stage.Nodes;

namespace Game.DevTools;

/// <summary>Asks the services of the kit, and shows what they answer and report. Those that this build lacks have no buttons.</summary>
public sealed class ZelSDKExample : ToolPanel
{
    private readonly List<string> messages = [];
    private IZelPassport? zelPassport;
    private IEventGateway? eg;

    public override string Title => "Services";

    public override void Shown()
    {
        if (zelPassport == null && (zelPassport = ZelSDK.GetService<IZelPassport>()) != null)
        {
            zelPassport.OnInitComplete += (_, error) => Report("ZelPassport", zelPassport, error);
            zelPassport.OnChanged += (id, _) => AddMessage("[ZelPassport] update zel_id: " + id);
        }
        if (eg == null && (eg = ZelSDK.GetService<IEventGateway>()) != null) eg.OnInitComplete += (_, error) => Report("EventGateway", eg, error);
    }

    public override void Draw(Gui gui)
    {
        gui.Columns(3);
        if (gui.Button("Clear")) messages.Clear();
        if (zelPassport != null)
        {
            if (gui.Button("Passport ready?")) Report("ZelPassport", zelPassport, null);
            if (gui.Button("Device id")) AddMessage("[ZelPassport] zel_device_id: " + zelPassport.ZEL_DEVICE_ID);
            if (gui.Button("Player id")) AddMessage("[ZelPassport] zel_id: " + zelPassport.ZEL_ID);
        }
        if (eg != null)
        {
            if (gui.Button("Gateway ready?")) Report("EG", eg, null);
            if (gui.Button("Send an event")) SendEvent(eg);
        }
        var demo = SceneTree.Find<LoggerDemo>();
        if (gui.Button("Log a line every 5 s", demo != null)) LoggerDemo.Toggle(demo);
        gui.Columns(1);
        foreach (var message in messages) gui.Text(message, isRich: true);
    }

    private void SendEvent(IEventGateway gateway)
    {
        gateway.LogEvent("song_impression", new Dictionary<string, object>
        {
            ["song_id"] = "1", ["song_name"] = "Dance Monkey", ["song_mode"] = "normal", ["song_order"] = 0, ["song_unlock_type"] = "default", ["song_play_type"] = "home",
            ["connection"] = Reachability.IsOnline ? "true" : "false", ["location"] = "home", ["accumulated_count"] = 1,
        });
        AddMessage("[EG] send a test event");
    }

    private void Report(string name, IZelSDKService service, string? error)
    {
        AddMessage($"[{name}] initialized: {service.IsInitialized}");
        if (!string.IsNullOrEmpty(error)) AddMessage($"<color=red>[{name}]: {error}</color>");
    }

    private void AddMessage(string text) => messages.Add(text);
}
