/*
 * Polls one download each frame until it ends or times out, and leaves either the bytes or an
 * error.
 */
using System.Collections;
using Stage.Frame;

namespace Game.App;

/// <summary>Downloads bytes.</summary>
/// <param name="timeout">Seconds until it gives up; 0 for never.</param>
public sealed class R2_WWW(string url, float timeout = 0) : R2_Loader<byte[], R2_WWW>
{
    protected override IEnumerator Load()
    {
        var address = R2_Address.WithoutSecrets(url);
        // A relative address gets this far when no host is set up, and fails before a request is
        // made.
        if (!R2_Address.IsAbsolute(url))
        {
            error = "There is no server to ask for\n" + address;
            yield break;
        }

        using var www = new WWW(url, WWWType.Bytes);
        var start = Time.RealNow;
        while (!www.isDone)
        {
            // The time counts from the start of the request, not from the wait for room. Leaving
            // here disposes the request.
            if (timeout > 0 && Time.RealNow >= start + timeout)
            {
                error = "Timeout loading \n" + address;
                yield break;
            }
            Report(www.progress);
            yield return null;
        }
        if (string.IsNullOrEmpty(www.error))
            dataT = www.bytes;
        else
            error = $"{www.error}\n{address}";
    }
}
