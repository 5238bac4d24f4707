namespace Game.App;

/// <summary>Where an asset comes from. The combined places are tried one after the other.</summary>
[Flags]
public enum R2_AssetLocation
{
    Unknown = 0,

    /// <summary>Shipped with the game.</summary>
    Resources = 1,
    StreamingAssets = 2,
    Web = 4,

    /// <summary>In an archive that is fetched as a whole, by <c>group:bundle|asset|part</c>.</summary>
    AssetBundle = 8,

    /// <summary>A file of the local cache.</summary>
    Local = 32,

    /// <summary>The local copy, else the web; what was fetched is kept as the local copy.</summary>
    WebCache = Local | Web,

    /// <summary>The local copy, else the shipped one, which is then refreshed for next time; else the web.</summary>
    Updatable_Resources = Local | Web | Resources,
    Updatable_StreamingAsset = Local | Web | StreamingAssets,
}
