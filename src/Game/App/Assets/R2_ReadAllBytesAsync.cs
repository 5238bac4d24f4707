/*
 * Fills one buffer of the file's full length with reads of at most 2 MiB, yielding on each; 5 MiB
 * take at least three.
 */
using System.Collections;

namespace Game.App;

/// <summary>Reads a file a piece a frame, aside.</summary>
public sealed class R2_ReadAllBytesAsync(string path) : R2_Loader<byte[], R2_ReadAllBytesAsync>
{
    private const int Piece = 2 * 1024 * 1024;

    protected override IEnumerator Load()
    {
        if (!File.Exists(path))
        {
            error = "File not exist: " + path;
            yield break;
        }
        using var stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, 4096, useAsync: true);
        var bytes = new byte[stream.Length];
        // A read may bring less than was asked for, so the offset grows by what came. An empty
        // file skips the loop and gives an empty array.
        for (var offset = 0; offset < bytes.Length;)
        {
            var reading = stream.ReadAsync(bytes, offset, Math.Min(Piece, bytes.Length - offset));
            yield return reading;
            // Without this stop, a file that became shorter after its length was taken would keep
            // the loop running forever.
            if (reading.Result == 0)
            {
                error = "File ended early: " + path;
                yield break;
            }
            offset += reading.Result;
            Report((float)offset / bytes.Length);
        }
        dataT = bytes;
    }
}
