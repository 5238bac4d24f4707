namespace Game.Services;

/// <summary>Takes the events that all of the maker's games share.</summary>
public interface IEventGateway : IAnalytics
{
    void LogAppFirstOpen();

    void LogAppOpen();

    void LogAppClose();

    void LogUserLogin();

    void LogUserLogout();

    void SetInstallSource(string installSource);

    void PauseApp();
}
