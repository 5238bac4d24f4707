/*
 * Downloads with R2_WWW, writes the bytes to a temporary file, unpacks that into cacheFile and
 * reads the result back as dataT. A failed download passes its own error on, while a failed write
 * or unpacking sets IsDamaged.
 */
using System.Collections;
using Stage.Storage;

namespace Game.App;

/// <summary>Fetches a packed file from the bundles' server and unpacks it into the cache.</summary>
internal sealed class R2_PackedFile(string url, string cacheFile, float timeout = 0) : R2_Loader<byte[], R2_PackedFile>
{
    /// <summary>The download was there and could not be unpacked.</summary>
    public bool IsDamaged { get; private set; }

    /// <summary>
    /// This kind has no limit of its own; the download and the reading inside it still wait for
    /// room among theirs.
    /// </summary>
    protected override bool canStartRoutine => true;

    protected override IEnumerator Load()
    {
        var download = new R2_WWW(url, timeout).SetOnProgress(Report).StartRoutine();
        yield return download;
        if (download.isError)
        {
            error = download.error;
            yield break;
        }

        var packed = cacheFile + ".temp";
        var writing = Task.Run(() => SafeFile.Write(packed, download.dataT!));
        while (!writing.IsCompleted)
            yield return null;
        Task? unpacking = null;
        // DeCompress gives null while another file has this frame's turn, so it is asked again
        // each frame until it returns a task, which is then waited for. A failed write skips the
        // loop.
        while (writing.IsCompletedSuccessfully && (unpacking ??= Resources2.DeCompress(packed, cacheFile)) is not { IsCompleted: true })
            yield return null;
        if (unpacking is not { IsCompletedSuccessfully: true })
        {
            // Without an unpacking task it was the write that failed, so the reason is taken from
            // there.
            var reason = (unpacking ?? writing).Exception!.InnerException!.Message;
            LogV2.LogWarning($"{reason}\n{R2_Address.WithoutSecrets(url)}");
            IsDamaged = true;
            error = "Can not decompress: " + R2_Address.WithoutSecrets(url);
            File.Delete(packed);
            yield break;
        }

        File.Delete(packed);
        var reading = new R2_ReadAllBytesAsync(cacheFile).StartRoutine();
        yield return reading;
        (dataT, error) = (reading.dataT, reading.error);
    }
}
