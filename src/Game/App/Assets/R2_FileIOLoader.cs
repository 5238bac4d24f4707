using System.Collections;

namespace Game.App;

/// <summary>Reads a file of the local cache, or another one of the game's own.</summary>
internal sealed class R2_FileIOLoader(R2_Asset asset, string basePath) : R2_Loader(asset, basePath)
{
    public override IEnumerator Load()
    {
        var isAllowed = R2_Address.TryGetFile(basePath, asset.assetId, out var path);
        Begin("FileIO", R2_AssetLocation.Local, path);
        if (!isAllowed || !File.Exists(path))
        {
            Error = $" File not found !\n{path}\n{asset}";
            yield break;
        }
        asset.lastModification = File.GetLastWriteTime(path);
        yield return Decode(() => R2_Content.Decode(asset.typeT, path, File.ReadAllBytes(path)));
    }
}
