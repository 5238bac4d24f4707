namespace Game.Services;

/// <summary>Takes events by name.</summary>
public interface IAnalytics : IZelSDKService
{
    void LogEvent(string eventName);

    void LogEvent(string eventName, Dictionary<string, object> parameters);
}
