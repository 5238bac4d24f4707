using Game.Config;
using Stage.Storage;

namespace Game.Content;

// Steps of the game itself, beside those of the content client. The remote configuration says which are recorded.
public partial class TroveHelper
{
    private const string OBSERVE = "Observability", SERVICE_NAME = "nightchime3";

    private TroveObservability observability = JsonMapper.ReadOr(Preferences.GetText(OBSERVE), static () => new TroveObservability
    {
        enable = true,
        events = [new TroveObserveEvent { name = "fn_loading_screen", percent = 100 }, new TroveObserveEvent { name = "loading_screen", percent = 100 }],
    });

    /// <summary>Begins a step of that name; null when this one is not to be recorded.</summary>
    public Activity? CreateActivity(string name) =>
        observability.enable && observability.events.Find(wanted => wanted.name == name) is { } found && Random.Shared.Next(100) < found.percent
            ? new Activity(name).PresamplingWithValue(1).SetServiceName(SERVICE_NAME)
            : null;

    /// <summary>Begins a step within another; null when that one is not recorded.</summary>
    public Activity? CreateChildActivity(string name, Activity? parent) =>
        observability.enable ? parent?.CreateChildWithServiceName(name, SERVICE_NAME) : null;

    /// <summary>For steps that begin later, and in the next run.</summary>
    public void UpdateObservability(TroveObservability? settings)
    {
        if (settings == null) return;
        observability = settings;
        Preferences.SetText(OBSERVE, JsonMapper.Write(settings));
    }
}
