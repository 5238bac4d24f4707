/*
 * Looks an address up in an index of kept files before going to the network. A hit is replayed
 * through DownloadAsset from a file address, so callers get the same callbacks either way; a miss
 * is downloaded, kept and then handed over. The index is loaded on first use and written back
 * after each change. Bundles bypass it: they are kept by BundleCache.
 */
using System.Security.Cryptography;
using System.Text;
using Stage.Storage;

namespace Game.Core;

/// <summary>Keeps downloaded files by address and version. Its index is enciphered with the setting "AssetStorePassword".</summary>
public sealed partial class AssetDownloader
{
    private const string DB_FILE = "3278376877717810704145";
    private DownloadedAssetDatabase? db;

    /// <summary>
    /// Starts empty when no index can be read. SaveIndex has to use the same file and secret as
    /// this load.
    /// </summary>
    private DownloadedAssetDatabase Database =>
        db ??= FileUtilities.DeserializeObjectFromFile<DownloadedAssetDatabase>(DB_FILE, Settings.Secret("AssetStorePassword")) ?? new DownloadedAssetDatabase();

    /// <summary>Answers from the kept file of that version, else downloads and keeps it.</summary>
    public void DownloadAndCacheAsset(string url, int version, Action<float>? progress, Action<string>? fail, Action<WWW>? finished, float timeout)
    {
        if (Database.assets.TryGetValue(url, out var item))
        {
            if (item.version == version && File.Exists(item.localPath))
            {
                DownloadAsset<byte[]>("file://" + item.localPath, progress, fail, finished, timeout);
                return;
            }

            // Another version, or a file that has vanished: the entry goes before the download
            // starts, so if that fails nothing is kept for this address.
            RemoveAsset(url);
        }

        DownloadAsset<byte[]>(url, progress, fail, request =>
        {
            // Keeps the bytes before the callback, because the request is released once that
            // returns.
            Keep(url, version, request.bytes!);
            finished?.Invoke(request);
        }, timeout);
    }

    /// <summary>The same for a bundle.</summary>
    public void DownloadAndCacheAssetBundle(string url, int version, Action<float>? progress, Action<string>? fail, Action<WWW>? finished, float timeout) =>
        Run(Download(WWW.LoadFromCacheOrDownload(url, version, timeout), progress, fail, finished));

    /// <summary>Deletes that version of a bundle.</summary>
    public void DeleteCachedAsset(string url, int version)
    {
        BundleCache.Forget(url, $"{version}");
        LogV2.Log("Deleted : " + url);
    }

    /// <summary>Deletes the kept file of that address.</summary>
    public void RemoveAsset(string url)
    {
        // An unknown address ends here, without touching the disk.
        if (!Database.assets.Remove(url, out var item))
            return;

        FileUtilities.DeleteFile(item.localPath, isAbsolutePath: true);
        SaveIndex();
    }

    private void Keep(string url, int version, byte[] bytes)
    {
        // The first 16 bytes of the hash give a name of 32 hex digits. The version is not part of
        // it, so an address has one file.
        var name = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(url)).AsSpan(0, 16));
        // Without a saved file there is no entry, and the next call downloads again.
        if (FileUtilities.SaveFile(bytes, name) is not { } path)
            return;

        Database.assets[url] = new DownloadedAssetItem { url = url, localPath = path, version = version, dateCreated = DateTime.UtcNow };
        SaveIndex();
    }

    private void SaveIndex() => FileUtilities.SerializeObjectToFile(Database, DB_FILE, Settings.Secret("AssetStorePassword"));
}
