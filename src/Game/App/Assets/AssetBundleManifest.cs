namespace Game.App;

/// <summary>The bundles of a group, each with the hash of its content and the bundles that it needs.</summary>
public sealed class AssetBundleManifest
{
    /// <summary>The file in the manifest's own bundle.</summary>
    public const string FileName = "assetbundlemanifest.json";

    public Dictionary<string, Entry> bundles = [];

    public sealed class Entry
    {
        /// <summary>32 hexadecimal digits.</summary>
        public string hash = "";
        public string[] dependencies = [];
    }
}
