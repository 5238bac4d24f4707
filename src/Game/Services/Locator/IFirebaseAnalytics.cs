namespace Game.Services;

/// <summary>The backend's analytics as a service of its own. The game has none: it goes through <see cref="ZelGDK.Analytics"/>.</summary>
public interface IFirebaseAnalytics : IAnalytics
{
    void SetUserId(string userId);

    void SetUserProperty(string name, string property);

    void SetSessionTimeoutDuration(TimeSpan duration);

    string AppId();
}
