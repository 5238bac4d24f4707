using System.Collections;
using Stage.Storage;

namespace Game.App;

/// <summary>Looks for an asset in one place after the other until one has it, and keeps a local copy of what came from the web.</summary>
internal sealed class R2_AssetUpdater(R2_Asset asset, R2_URLConfig urls)
{
    private static int COUNT;

    private const R2_AssetLocation Shipped = R2_AssetLocation.Resources | R2_AssetLocation.StreamingAssets;

    /// <param name="answered">Called when the asset has its result, which may be before the local copy is up to date.</param>
    public IEnumerator Load(Action answered)
    {
        asset.log?.Take(++COUNT, asset);
        asset.TriggerOnStart();
        var error = "No place to load it from.";
        foreach (var place in Places())
        {
            var loader = Make(place);
            yield return loader.Load();
            asset.log?.End(loader.Error);
            if (loader.Data is not { } data)
            {
                error = loader.Error ?? $"Loaded is null (might because type mismatched)! {asset.typeT}";
                continue;
            }

            if (place == R2_AssetLocation.Web)
                yield return Keep(loader.Bytes);
            asset.TriggerOnComplete(data);
            answered();
            if ((place & Shipped) != 0 && asset.location.HasFlag(R2_AssetLocation.WebCache) && asset.preferLocalContent)
                yield return Refresh();
            yield break;
        }
        asset.TriggerOnError(error);
        answered();
    }

    /// <summary>The places in the order in which they are tried.</summary>
    private IEnumerable<R2_AssetLocation> Places()
    {
        var location = asset.location;
        if (location.HasFlag(R2_AssetLocation.AssetBundle))
            return [R2_AssetLocation.AssetBundle];
        R2_AssetLocation[] order = asset.preferLocalContent && asset.typeT != typeof(AssetBundle)
            ? [R2_AssetLocation.Local, R2_AssetLocation.Resources, R2_AssetLocation.StreamingAssets, R2_AssetLocation.Web]
            : [R2_AssetLocation.Web, R2_AssetLocation.Local, R2_AssetLocation.Resources, R2_AssetLocation.StreamingAssets];
        return order.Where(place => location.HasFlag(place));
    }

    private R2_Loader Make(R2_AssetLocation place) => place switch
    {
        R2_AssetLocation.AssetBundle => new R2_AssetBundleLoader(asset, BasePath(place)),
        R2_AssetLocation.Local => new R2_FileIOLoader(asset, BasePath(place)),
        R2_AssetLocation.Web => new R2_WebLoader(asset, BasePath(place)),
        _ => new R2_ResourcesLoader(asset, place),
    };

    private string BasePath(R2_AssetLocation place) =>
        asset.customURL?.GetBasePath(place) is { Length: > 0 } own ? own : urls.GetBasePath(place);

    private IEnumerator Refresh()
    {
        var loader = Make(R2_AssetLocation.Web);
        yield return loader.Load();
        if (loader.Data != null)
            yield return Keep(loader.Bytes);
    }

    private IEnumerator Keep(byte[]? bytes)
    {
        if (bytes == null || !asset.location.HasFlag(R2_AssetLocation.Local) || asset.typeT == typeof(AssetBundle)
            || !R2_Address.TryGetFile(BasePath(R2_AssetLocation.Local), asset.assetId, out var path))
            yield break;
        var writing = new R2_AsyncOperation<string>(() =>
        {
            SafeFile.Write(path, bytes);
            return path;
        });
        yield return writing;
        if (writing.Error is { } reason)
            LogV2.LogWarning($"No local copy of {R2_Address.WithoutSecrets(asset.assetId)}: {reason}");
    }
}
