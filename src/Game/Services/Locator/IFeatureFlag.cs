namespace Game.Services;

/// <summary>Switches features from afar. The game has none: it reads <see cref="ZelGDK.RemoteConfig"/>.</summary>
public interface IFeatureFlag : IZelSDKService
{
    Dictionary<string, object> config { get; set; }

    void Init();

    void FetchConfig();
}
