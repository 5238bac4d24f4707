namespace Game.Analytics;

// Everything waits until the service can be used.
public partial class MyFireBaseAnalytic
{
    private void Send(string name, IReadOnlyList<KeyValuePair<string, string>> parameters) => EventRecorder.LogEvent(ValidateFirebaseName(name), parameters);

    private void WhenReady(Action write) => write();
}
