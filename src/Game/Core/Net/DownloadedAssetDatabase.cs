namespace Game.Core;

/// <summary>The index of the kept files, by address.</summary>
public sealed class DownloadedAssetDatabase
{
    public Dictionary<string, DownloadedAssetItem> assets = [];
}
