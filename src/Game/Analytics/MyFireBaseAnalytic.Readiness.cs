using System.Collections;
using Game.Services;

namespace Game.Analytics;

// Everything waits until the service can be used.
public partial class MyFireBaseAnalytic
{
    private const int maxQueuedEvents = 100;

    /// <summary>What is to be told of the player once the service is ready.</summary>
    private readonly Queue<Action> queuedEvents = new();
    private bool init;

    private void Send(string name, Dictionary<string, object> parameters)
    {
        var clean = ValidateFirebaseName(name);
        if (init) Service.LogEvent(clean, parameters);
        else Run(SendWhenReady(clean, parameters));
    }

    private IEnumerator SendWhenReady(string name, Dictionary<string, object> parameters)
    {
        FirebaseHook.OnCheckDependenciesComplete(OnChecked);
        while (!init) yield return null;
        Service.LogEvent(name, parameters);
    }

    private void WhenReady(Action write)
    {
        if (init) write();
        else if (queuedEvents.Count < maxQueuedEvents) queuedEvents.Enqueue(write);
        else LogV2.LogWarning("Too many events queued, can not queue more events");
    }

    private void OnChecked(int status)
    {
        if (status != FirebaseHook.Available)
        {
            LogV2.LogError($"Could not resolve all Firebase dependencies: {status}");
            return;
        }
        if (init) return;
        init = true;
        LogV2.Log("MyFirebaseAnanlytics init done");
        while (queuedEvents.TryDequeue(out var write)) write();
    }
}
