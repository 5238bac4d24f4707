using System.Security.Cryptography;
using System.Text;

namespace Game.App;

// How bundles are packed for the way: compressed, and with their first bytes scrambled.
public sealed partial class Resources2
{
    private const int Scrambled = 1024;

    private static bool canDecompress;

    /// <summary>Scrambles the first bytes with a name, or brings them back.</summary>
    public static void Crypt(byte[] bytes, string key)
    {
        var pattern = Encoding.UTF8.GetBytes(key.Replace('\\', '-').Replace('/', '-'));
        for (var i = 0; i < Math.Min(Math.Min(bytes.Length, pattern.Length), Scrambled); i++)
            bytes[i] ^= pattern[i];
    }

    /// <summary>The hash that names a version of a bundle.</summary>
    public static string HashOf(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 16));

    /// <summary>Decompresses a file into another one, on a worker thread. Null when another file has taken this frame's turn.</summary>
    public static Task? DeCompress(string src, string output)
    {
        if (!canDecompress)
            return null;
        canDecompress = false;
        return Task.Run(() =>
        {
            var unfinished = output + ".new";
            using (var packed = File.OpenRead(src))
            using (var plain = File.Create(unfinished)) Lzma.Unpack(packed, plain);
            File.Move(unfinished, output, overwrite: true);
        });
    }

    /// <summary>The reverse of <see cref="DeCompress"/>, at once.</summary>
    public static void Compress(string src, string output)
    {
        using var packed = File.Create(output);
        Lzma.Pack(File.ReadAllBytes(src), packed);
    }
}
