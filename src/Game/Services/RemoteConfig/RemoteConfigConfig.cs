namespace Game.Services;

/// <summary>How long remote values are waited for, and which ship with the build.</summary>
public sealed class RemoteConfigConfig
{
    /// <summary>While there are none of an earlier run.</summary>
    public float firstFetchTimeOutInSeconds = 10;
    public float defaultTimeOutInSeconds = 3;
    public EmbedRemoteConfigAsset? embedRemoteConfig;
}
