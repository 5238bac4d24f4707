namespace Game.Core;

/// <summary>A downloaded file that is kept.</summary>
public sealed class DownloadedAssetItem
{
    public string url = "";
    public string localPath = "";
    public int version;

    /// <summary>When it was downloaded, in universal time.</summary>
    public DateTime dateCreated;
}
