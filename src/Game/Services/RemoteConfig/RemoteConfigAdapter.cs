namespace Game.Services;

/// <summary>Fetches the remote values from one service.</summary>
public abstract class RemoteConfigAdapter : Adapter2
{
    protected static RemoteConfigConfig moduleConfig => ZelGDK.Config?.remoteConfig ?? new RemoteConfigConfig();

    /// <summary>Calls back once, on the game's thread, with all values as texts, or with false. It never takes longer than the configured time.</summary>
    public abstract void FetchConfig(bool isFirstTime, Action<bool, Dictionary<string, string>?> onComplete);
}
