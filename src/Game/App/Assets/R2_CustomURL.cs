namespace Game.App;

/// <summary>The folders and addresses that relative ids are added to.</summary>
public class R2_CustomURL
{
    /// <summary>A folder below the writable one.</summary>
    public string localPath { get; set; } = "";

    public string webPath { get; set; } = "";

    /// <summary>The folder of the bundles on their server.</summary>
    public string assetBundlePath { get; set; } = "";

    public virtual string GetBasePath(R2_AssetLocation location) => location switch
    {
        R2_AssetLocation.Local => localPath,
        R2_AssetLocation.Web => webPath,
        R2_AssetLocation.AssetBundle => assetBundlePath,
        _ => "",
    };
}
