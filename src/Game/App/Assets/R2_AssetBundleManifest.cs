using System.Collections;
using System.Text;
using Stage.Frame;
using Stage.Storage;

namespace Game.App;

/// <summary>The list of a group's bundles, and the bundles loaded from it. Each is loaded once a run and then shared.</summary>
public sealed class R2_AssetBundleManifest : R2_Loader<AssetBundleManifest, R2_AssetBundleManifest>
{
    private static readonly Dictionary<string, R2_AssetBundleManifest> manifestDict = [];

    /// <summary>Real seconds after which the server is asked again when it did not answer.</summary>
    private const double RetryAfter = 15;

    private readonly Dictionary<string, R2_AssetBundle> bundleDict = new(StringComparer.OrdinalIgnoreCase);
    private readonly string basePath;

    private double unansweredSince = double.PositiveInfinity;

    private R2_AssetBundleManifest(string basePath, string bundleGroup)
    {
        this.basePath = basePath;
        manifestName = bundleGroup.Length > 0 ? bundleGroup : R2_BundleFile.PlatformName;
    }

    public string manifestName { get; }

    protected override bool canStartRoutine => true;

    /// <summary>The group's list, which may still be loading. One that failed is forgotten, so that the next request tries anew.</summary>
    public static R2_AssetBundleManifest? Get(string basePath, string bundleGroup, bool autoNew)
    {
        if (manifestDict.TryGetValue(bundleGroup, out var known) && !known.isError && (!autoNew || Time.RealNow < known.unansweredSince + RetryAfter))
            return known;
        if (!autoNew)
            return null;
        return manifestDict[bundleGroup] = new R2_AssetBundleManifest(basePath, bundleGroup).StartRoutine();
    }

    public string? GetHash128(string name) => dataT != null && dataT.bundles.TryGetValue(name, out var entry) ? entry.hash : null;

    /// <summary>The bundle, loading or there; null when the list does not name it.</summary>
    public R2_AssetBundle? LoadBundle(string name)
    {
        if (bundleDict.TryGetValue(name, out var known))
            return known;
        if (GetHash128(name) is not { } hash)
            return null;
        var bundle = new R2_AssetBundle(name, hash, basePath);
        bundleDict.Add(name, bundle);
        return bundle.SetOnError(reason =>
        {
            LogV2.LogError($"Bundle error:: {name}:{reason}");
            bundleDict.Remove(name);
        }).StartRoutine();
    }

    /// <summary>The bundles that one needs.</summary>
    public List<R2_AssetBundle> LoadDependencies(string name) =>
        dataT!.bundles[name].dependencies.Where(other => other.Length > 0 && other != name).Select(LoadBundle).OfType<R2_AssetBundle>().ToList();

    internal static void Reset() => manifestDict.Clear();

    protected override IEnumerator Load()
    {
        var url = R2_BundleFile.AddressOf(basePath, manifestName, "rnd=" + Random.Shared.Next(100_000));
        var download = new R2_PackedFile(url, R2_BundleFile.CacheFileOf(manifestName), Resources2.Api.Config.manifestTimeOut).StartRoutine();
        yield return download;
        if (download.IsDamaged)
            LogV2.LogWarning("Fallback to embed Manifest file!");
        Read(download.dataT);
        if (dataT != null)
        {
            CleanOldCacheFiles();
            yield break;
        }

        // Without the server, what was fetched in earlier runs can still be used; only without that, what was shipped.
        unansweredSince = Time.RealNow;
        if (File.Exists(R2_BundleFile.CacheFileOf(manifestName)))
            Read(File.ReadAllBytes(R2_BundleFile.CacheFileOf(manifestName)));
        if (dataT == null)
            Read(Resources.Bytes(R2_BundleFile.Shipped + manifestName));
        if (dataT == null)
        {
            error = download.isError ? download.error : "AssetBundle Manifest should not be null! - " + R2_Address.WithoutSecrets(url);
            LogV2.LogWarning("ManifestError : " + error);
        }
    }

    private void Read(byte[]? bytes) => dataT = Read(manifestName, bytes);

    private static AssetBundleManifest? Read(string name, byte[]? bytes)
    {
        if (bytes is not { Length: > 0 })
            return null;
        Resources2.Crypt(bytes, name);
        try
        {
            var list = AssetBundle.Open(bytes).Read(AssetBundleManifest.FileName);
            return GenericSaveLoad.LoadObjectFromString<AssetBundleManifest>(Encoding.UTF8.GetString(list));
        }
        catch (Exception exception) when (exception is InvalidDataException or KeyNotFoundException)
        {
            LogV2.LogWarning($"ManifestError : {exception.Message}\n{name}");
            return null;
        }
    }

    /// <summary>Removes the cached versions that no list names any more, neither this one nor that of another group.</summary>
    private static void CleanOldCacheFiles()
    {
        var files = Directory.GetFiles(R2_BundleFile.CachePath, "*" + R2_BundleFile.CacheExtension).ToLookup(file => R2_BundleFile.IsHash(Path.GetFileNameWithoutExtension(file)));
        var listed = files[false].Select(file => Read(Path.GetFileNameWithoutExtension(file), File.ReadAllBytes(file))).OfType<AssetBundleManifest>()
            .SelectMany(list => list.bundles.Values).Select(entry => entry.hash).ToHashSet(StringComparer.OrdinalIgnoreCase);
        foreach (var file in files[true].Where(file => !listed.Contains(Path.GetFileNameWithoutExtension(file))))
        {
            try
            {
                File.Delete(file);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                LogV2.LogWarning(exception.Message);
            }
        }
    }
}
