namespace Game.LiveOps;

/// <summary>The sky behind a song that loads while the party lasts.</summary>
public sealed class LoadingFeature : BaseFeature
{
    /// <summary>A shipped picture or an address.</summary>
    [PreloadProperty(PropertyType.Image)] public string loadingUrl = "";
}
