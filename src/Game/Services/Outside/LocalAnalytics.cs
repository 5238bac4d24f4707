using System.Security.Cryptography;
using Stage.Storage;

namespace Game.Services;

/// <summary>Counts nothing and sends nothing: it writes down what it is told.</summary>
public sealed class LocalAnalytics(EventJournal journal) : IAnalyticsService
{
    public const string Receiver = "analytics";

    private const string InstanceIdKey = "analytics_instance_id";

    private bool isEnabled = true;

    public void SetCollectionEnabled(bool isEnabled) => this.isEnabled = isEnabled;

    public void SetUserId(string userId) => Add("[user id]", "id", userId);

    public void SetUserProperty(string key, string value) => Add("[user property]", key, value);

    public void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (isEnabled)
            journal.Add(Receiver, name, parameters);
    }

    public void RequestInstanceId(Action<string> onAnswer) =>
        onAnswer(Preferences.GetOrMakeText(InstanceIdKey, static () => "a1" + RandomNumberGenerator.GetHexString(30, lowercase: true)));

    private void Add(string name, string key, string value) => LogEvent(name, new Dictionary<string, object> { [key] = value });
}
