using System.Collections;
using Game.Analytics;
using Stage.Storage;

namespace Game.App;

/// <summary>One version of a bundle: shipped, cached or fetched, and opened only when its content fits its hash.</summary>
public sealed class R2_AssetBundle(string bundleName, string hash, string basePath) : R2_Loader<AssetBundle, R2_AssetBundle>
{
    public string bundleName { get; } = bundleName;

    public string bundleURL { get; } = R2_BundleFile.AddressOf(basePath, bundleName, "h=" + hash);

    protected override bool canStartRoutine => true;

    /// <summary>Whether that version is on the device.</summary>
    public static bool HasCache(string hash) => File.Exists(R2_BundleFile.CacheFileOf(hash));

    protected override IEnumerator Load()
    {
        if (!R2_BundleFile.IsHash(hash))
        {
            error = $"Invalid hash of {bundleName}: {hash}";
            yield break;
        }
        var cacheFile = R2_BundleFile.CacheFileOf(hash);
        foreach (var file in (string?[])[Resources.PathOf(R2_BundleFile.Shipped + hash), cacheFile])
        {
            if (!File.Exists(file))
                continue;
            var reading = new R2_ReadAllBytesAsync(file).SetOnProgress(Report).StartRoutine();
            yield return reading;
            yield return Open(reading.dataT);
            if (dataT != null)
                yield break;
        }

        var download = new R2_PackedFile(bundleURL, cacheFile).SetOnProgress(Report).StartRoutine();
        yield return download;
        error = download.error;
        if (download.IsDamaged)
            AnalyticsHelper.Instance.LogDevError("ab_decompress_error:" + bundleURL[basePath.Length..]);
        if (isError)
            yield break;
        yield return Open(download.dataT);
        if (dataT != null)
            yield break;
        File.Delete(cacheFile);
        error = $"The content of {bundleName} does not fit its hash {hash}";
    }

    private IEnumerator Open(byte[]? bytes)
    {
        if (bytes is not { Length: > 0 })
            yield break;
        var opening = new R2_AsyncOperation<AssetBundle>(() =>
        {
            Resources2.Crypt(bytes, bundleName);
            return Resources2.HashOf(bytes).Equals(hash, StringComparison.OrdinalIgnoreCase) ? AssetBundle.Open(bytes) : throw new InvalidDataException("Another version.");
        });
        yield return opening;
        dataT = opening.Result;
    }
}
