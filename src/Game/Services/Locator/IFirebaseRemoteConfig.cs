namespace Game.Services;

/// <summary>The backend's remote values as a service of their own. The game has none: it reads <see cref="ZelGDK.RemoteConfig"/>.</summary>
public interface IFirebaseRemoteConfig : IZelSDKService
{
    event Action? OnRemoteFetchComplete;

    event Action? OnRemoteFetchFail;

    /// <summary>A value could not be read: its key, and why.</summary>
    event Action<string, string>? OnGetValueError;

    void FetchRemoteData();

    string GetString(string key);

    double GetDouble(string key);

    long GetLong(string key);

    bool GetBool(string key);

    IEnumerable<byte> GetByteArray(string key);
}
