using System.Collections;
using System.Text;
using Stage.Nodes;

namespace Game.App;

/// <summary>Takes an asset out of a bundle, by <c>group:bundle|asset|part</c>. Group, asset and part may be left out.</summary>
internal sealed class R2_AssetBundleLoader : R2_Loader
{
    private readonly string bundleGroup;
    private readonly string bundleName;
    private readonly string assetName;
    private readonly string subAssetName;

    public R2_AssetBundleLoader(R2_Asset asset, string basePath)
        : base(asset, basePath) =>
        (bundleGroup, bundleName, assetName, subAssetName) = Parse(asset.assetId);

    /// <summary>Whether the bundle that the id names is on the device, as far as is known without loading anything.</summary>
    public static bool HasCache(string assetId)
    {
        var (group, bundle, _, _) = Parse(assetId);
        return R2_AssetBundleManifest.Get("", group, false)?.GetHash128(bundle) is { } hash && R2_AssetBundle.HasCache(hash);
    }

    public override IEnumerator Load()
    {
        Begin("AssetBundle", R2_AssetLocation.AssetBundle, basePath + asset.assetId);
        if (bundleName.Length == 0)
        {
            Error = $"Invalid AssetBundle id, should in format [group:]bundleName[|subAssetName] <{asset.assetId}>";
            yield break;
        }

        if (bundleGroup.Length == 0 && AssetBundle.OpenShipped(bundleName) is { } shipped)
        {
            yield return Take(shipped);
            yield break;
        }

        var manifest = R2_AssetBundleManifest.Get(basePath, bundleGroup, true)!;
        if (!manifest.isDone)
            yield return manifest;
        if (manifest.isError)
        {
            Error = $"Load Manifest error <{manifest.error}>\n{asset}";
            yield break;
        }

        if (manifest.LoadBundle(bundleName) is not { } bundle)
        {
            Error = "Bundle does not exist: " + asset.assetId;
            yield break;
        }
        while (!bundle.isDone)
        {
            asset.TriggerOnProgress(bundle.progress / 2);
            yield return null;
        }
        if (bundle.isError)
        {
            Error = $"Load Bundle error <{bundle.error}>\n{asset}";
            yield break;
        }

        asset.WaitForDependencies();
        var needed = manifest.LoadDependencies(bundleName);
        while (needed.Any(other => !other.isDone))
        {
            asset.TriggerOnProgress(0.5f + 0.5f * needed.Count(other => other.isDone) / needed.Count);
            yield return null;
        }
        Error = needed.Find(other => other.isError)?.error;
        if (Error == null)
            yield return Take(bundle.dataT!);
    }

    private static (string Group, string Bundle, string Asset, string Part) Parse(string id)
    {
        var colon = id.IndexOf(':');
        var parts = id[(colon + 1)..].Split('|');
        return (colon < 0 ? "" : id[..colon].Trim(), parts[0].ToLowerInvariant(), parts.ElementAtOrDefault(1) ?? "", parts.ElementAtOrDefault(2) ?? "");
    }

    private IEnumerator Take(AssetBundle bundle)
    {
        if (assetName.Length == 0 && asset.typeT == typeof(AssetBundle))
        {
            Data = bundle;
            yield break;
        }

        var file = assetName.Length == 0 ? MainAsset(bundle)
            : bundle.Find(subAssetName.Length == 0 ? assetName : $"{assetName}/{subAssetName}", asset.typeT);
        if (file == null)
            Error = $"Error loading asset <{assetName}> of type <{asset.typeT}>\n(although AssetBundle <{bundleName}> loaded successfully)";
        else if (asset.typeT != typeof(Node))
            yield return Decode(() => R2_Content.Decode(asset.typeT, file, bundle.Read(file)));
        else if (Encoding.UTF8.GetString(bundle.Read(file)).Trim() is var template && Templates.Has(template))
            Data = Templates.Create(template);
        else
            Error = $"The game has no template \"{template}\", which {bundleName} asks for";
    }

    /// <summary>The only asset of the type, or the one that the bundle is named after.</summary>
    private string? MainAsset(AssetBundle bundle)
    {
        var fitting = bundle.AllOf(asset.typeT).ToList();
        return fitting.Count == 1 ? fitting[0]
            : fitting.Find(file => bundleName.EndsWith(Path.GetFileNameWithoutExtension(file), StringComparison.OrdinalIgnoreCase));
    }
}
