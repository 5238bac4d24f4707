using System.Collections;
using System.Text.Json.Nodes;
using Game.Config;
using Stage.Routines;
using Stage.Storage;

namespace Game.Services;

/// <summary>Fetches what is published at the address in the setting "RemoteConfigUrl". Without one the kit goes on with what it has.</summary>
public sealed class FirebaseRemoteConfigAdapter : RemoteConfigAdapter
{
    public override void Init(Action<bool> onComplete) => onComplete(FirebaseHook.status == FirebaseHook.Available);

    public override void FetchConfig(bool isFirstTime, Action<bool, Dictionary<string, string>?> onComplete)
    {
        if (string.IsNullOrEmpty(Settings.Get("RemoteConfigUrl")))
            onComplete(false, null);
        else
            GDKUtils.StartKitRoutine(Fetch(isFirstTime ? moduleConfig.firstFetchTimeOutInSeconds : moduleConfig.defaultTimeOutInSeconds, onComplete));
    }

    private static IEnumerator Fetch(float seconds, Action<bool, Dictionary<string, string>?> onComplete)
    {
        JsonObject? values = null;
        var isOver = false;
        var fetching = GDKUtils.StartKitRoutine(RemoteValues.Fetch(found => (values, isOver) = (found, true)));
        // An answer that trickles in must not hold the start up either.
        yield return Wait.Until(() => isOver, seconds);
        GDKUtils.StopKitRoutine(fetching);
        if (values == null)
            GDKDebug.LogWarning("[Firebase Remote Config] Fetch is canceled or failed");
        onComplete(values != null, values?.ToDictionary(static entry => entry.Key, static entry => Text(entry.Value)));
    }

    private static string Text(JsonNode? value) => value switch
    {
        null => "",
        JsonValue single when single.TryGetValue<string>(out var text) => text,
        _ => value.ToJsonString(),
    };
}
