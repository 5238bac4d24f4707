namespace Game.Services;

/// <summary>Where the remote values came from.</summary>
public enum RemoteConfigSource
{
    None = 0,

    /// <summary>They ship with the build.</summary>
    Embed = 1,

    /// <summary>An earlier run fetched them.</summary>
    LocalCache = 2,
    Internet = 3,
}
