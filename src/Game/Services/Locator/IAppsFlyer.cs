namespace Game.Services;

/// <summary>The attribution service as a service of its own. The game has none: it goes through <see cref="OutsideServices.Attribution"/>.</summary>
public interface IAppsFlyer : IZelSDKService
{
    /// <summary>What is known of where the player was won, as text.</summary>
    event Action<object, string>? OnGetConversionData;

    string InstallSource { get; }

    void Init();

    void Init(string key, string appId);

    void LogEvent(string eventName, Dictionary<string, string> values);

    string GetAppsFlyerId();
}
