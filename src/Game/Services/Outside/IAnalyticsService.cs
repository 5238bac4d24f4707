namespace Game.Services;

/// <summary>The service that counts what players do.</summary>
public interface IAnalyticsService
{
    void SetCollectionEnabled(bool isEnabled);

    void SetUserId(string userId);

    void SetUserProperty(string key, string value);

    /// <summary>The parameters are read during the call.</summary>
    void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters = null);

    /// <summary>Answers with the service's own name for this install; empty when it has none.</summary>
    void RequestInstanceId(Action<string> onAnswer);
}
