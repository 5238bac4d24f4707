/*
 * Loads a sound from the device, and adds or strips the file scheme on its path. Load is a routine
 * that waits first for the file's bytes, then for the decoding. Run to its end, it calls one of
 * its two callbacks.
 */
using System.Collections;
using Stage.Sound;
using Stage.Web;

namespace Game.Core;

/// <summary>Sound files of the device.</summary>
public static class ClipFile
{
    private const string Prefix = "file://";

    public static string WithPrefix(string path) => path.Contains(Prefix) ? path : Prefix + path;

    public static string WithoutPrefix(string path) => path.Replace(Prefix, "");

    /// <summary>Loads and decodes a sound file, off the main thread.</summary>
    public static IEnumerator Load(string path, Action<Clip> onComplete, Action<string> onError)
    {
        var request = WebRequest.Get(WithPrefix(path)).Send();
        yield return request.Finished;
        if (request.Error != null || request.Bytes is not { } bytes)
        {
            LogV2.LogError("====> Get audio clip error!\n" + path);
            onError("Get audio clip error!");
            yield break;
        }

        var decoding = Clip.DecodeAsync(path, bytes);
        // WhenAny succeeds even when the decoding fails, so the failure is left for the check
        // below.
        yield return Task.WhenAny(decoding);
        if (decoding.IsCompletedSuccessfully && decoding.Result.Frames > 0)
        {
            onComplete(decoding.Result);
            yield break;
        }
        LogV2.LogError($"====> Clip is null!\n{path}: {decoding.Exception?.InnerException?.Message}");
        onError("====> Get clip info error!\n" + path);
    }
}
