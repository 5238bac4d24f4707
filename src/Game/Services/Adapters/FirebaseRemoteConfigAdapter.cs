using System.Collections;
using System.Text.Json;
using Stage.Routines;
using Stage.Storage;
using Stage.Web;

namespace Game.Services;

/// <summary>
/// Fetches the remote values: one JSON object at the address in the setting "RemoteConfigUrl". Without an address there is nothing
/// to fetch, and the kit goes on with what it has.
/// </summary>
public sealed class FirebaseRemoteConfigAdapter : RemoteConfigAdapter
{
    public override void Init(Action<bool> onComplete) => onComplete(FirebaseHook.status == FirebaseHook.Available);

    public override void FetchConfig(bool isFirstTime, Action<bool, Dictionary<string, string>?> onComplete)
    {
        if (Settings.Get("RemoteConfigUrl") is not { Length: > 0 } address)
        {
            onComplete(false, null);
            return;
        }
        var seconds = (int)(isFirstTime ? moduleConfig.firstFetchTimeOutInSeconds : moduleConfig.defaultTimeOutInSeconds);
        GDKUtils.StartKitRoutine(Fetch(address, seconds, onComplete));
    }

    private static IEnumerator Fetch(string address, int seconds, Action<bool, Dictionary<string, string>?> onComplete)
    {
        using var request = WebRequest.Get(address).Send();
        // An answer that trickles in must not hold the start up either.
        yield return Wait.Until(() => request.IsOver, seconds);
        var values = request.IsOver && request.Error == null ? Read(request.Text) : null;
        if (values == null)
            GDKDebug.LogWarning("[Firebase Remote Config] Fetch is canceled or failed");
        onComplete(values != null, values);
    }

    private static Dictionary<string, string>? Read(string text)
    {
        try
        {
            using var json = JsonDocument.Parse(text);
            var values = new Dictionary<string, string>();
            foreach (var entry in json.RootElement.EnumerateObject())
                values[entry.Name] = entry.Value.ToString();
            return values;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            GDKDebug.LogWarning("[Firebase Remote Config] FetchConfig error: " + e.Message);
            return null;
        }
    }
}
