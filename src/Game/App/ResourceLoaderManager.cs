namespace Game.App;

/// <summary>Shares what was loaded by address: whoever asks again gets it at once.</summary>
public sealed partial class ResourceLoaderManager : Singleton<ResourceLoaderManager>
{
    private readonly Dictionary<string, WWW> requests = [];

    /// <summary>The finished request of that address, if it brought a result.</summary>
    public WWW? GetWWW(string? url) =>
        !string.IsNullOrEmpty(url) && requests.TryGetValue(url, out var request) && string.IsNullOrEmpty(request.error) ? request : null;

    /// <summary>Keeps a finished request; one with an error is not worth keeping.</summary>
    public void AddWWW(string key, WWW? request)
    {
        if (request is not null && string.IsNullOrEmpty(request.error))
            requests[key] = request;
    }
}
