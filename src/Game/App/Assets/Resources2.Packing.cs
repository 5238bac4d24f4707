using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;
using SharpCompress.Compressors.LZMA;

namespace Game.App;

// How bundles are packed for the way: compressed, and with their first bytes scrambled.
public sealed partial class Resources2
{
    private const int HeaderSize = 5;
    private const int Largest = 209_715_199;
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
            using (var plain = File.Create(unfinished))
            {
                Span<byte> header = stackalloc byte[HeaderSize + sizeof(int)];
                packed.ReadExactly(header);
                var length = BinaryPrimitives.ReadInt32LittleEndian(header[HeaderSize..]);
                if (length is < 0 or > Largest)
                    throw new InvalidDataException($"A length of {length} bytes cannot be right.");
                using var reader = LzmaStream.Create(header[..HeaderSize].ToArray(), packed, packed.Length - packed.Position, length);
                reader.CopyTo(plain);
                if (plain.Length != length)
                    throw new InvalidDataException($"{plain.Length} bytes came out instead of {length}.");
            }
            File.Move(unfinished, output, overwrite: true);
        });
    }

    /// <summary>The reverse of <see cref="DeCompress"/>, at once.</summary>
    public static void Compress(string src, string output)
    {
        var plain = File.ReadAllBytes(src);
        using var packed = File.Create(output);
        using var body = new MemoryStream();
        byte[] properties;
        using (var writer = LzmaStream.Create(LzmaEncoderProperties.Default, false, body))
        {
            properties = writer.Properties;
            writer.Write(plain);
        }
        packed.Write(properties);
        packed.Write(BitConverter.GetBytes(plain.Length));
        body.WriteTo(packed);
    }
}
