/*
 * Keeps running downloads in a static table, each with the number of loaders that use it. The
 * first loader for a key makes the request, later ones poll the same one, and the last to leave
 * removes the entry. Each loader then checks the hash, if it has one, and decodes for itself.
 */
using System.Collections;

namespace Game.App;

/// <summary>Fetches from the web. Requests for one address share a download while it runs.</summary>
internal sealed class R2_WebLoader(R2_Asset asset, string basePath) : R2_Loader(asset, basePath)
{
    private static readonly Dictionary<string, (WWW Request, int Users)> loading = [];

    private WWW? www;

    public override byte[]? Bytes => www?.bytes;

    public override IEnumerator Load()
    {
        var url = Address;
        Begin("Web", R2_AssetLocation.Web, url);
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Error = "Not an address of the web.";
            yield break;
        }

        // With a hash, two addresses of the same version share one download.
        var key = asset.hash128 ?? url;
        // An unknown key gives no request and 0 users, so the first loader is counted as 1 and a
        // second as 2.
        var (request, users) = loading.GetValueOrDefault(key);
        www = request ?? (asset.hash128 is { } version ? WWW.LoadFromCacheOrDownload(url, version) : new WWW(url, WWWType.Bytes));
        loading[key] = (www, users + 1);
        try
        {
            while (!www.isDone)
            {
                asset.TriggerOnProgress(www.progress);
                yield return null;
            }
        }
        finally
        {
            // In a finally block, this also runs when the routine is disposed early; otherwise the
            // count would stay too high and the entry would remain.
            if (loading[key].Users == 1)
                loading.Remove(key);
            else
                loading[key] = (www, loading[key].Users - 1);
        }

        if (!string.IsNullOrEmpty(www.error))
            Error = www.error;
        else if (asset.hash128 is { } hash && !hash.Equals(Resources2.HashOf(www.bytes), StringComparison.OrdinalIgnoreCase))
        {
            // The cached copy is given up, so that a later request does not get the same wrong
            // bytes.
            BundleCache.Forget(url, hash);
            Error = "The content does not fit its hash " + hash;
        }
        else
            yield return Decode(() => R2_Content.Decode(asset.typeT, R2_Address.WithoutSecrets(url), www.bytes ?? []));
    }
}
