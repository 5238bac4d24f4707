/*
 * Compresses bytes with LZMA behind a nine-byte header and restores them. Pack holds the body in
 * memory so that the header can go out first; Unpack needs that header to set up the decoder, and
 * a seekable input to know how much is left.
 */
using System.Buffers.Binary;
using SharpCompress.Compressors.LZMA;

namespace Game.Core;

/// <summary>Packs bytes small: five that tell the coder how, four with the length, then the packed ones.</summary>
public static class Lzma
{
    private const int HeaderSize = 5;
    private const int Largest = 209_715_199;

    public static void Pack(ReadOnlySpan<byte> plain, Stream packed)
    {
        using var body = new MemoryStream();
        byte[] properties;
        // Closing the coder finishes the body, so it is copied only after this block.
        using (var writer = LzmaStream.Create(LzmaEncoderProperties.Default, false, body))
        {
            properties = writer.Properties;
            writer.Write(plain);
        }
        packed.Write(properties);
        packed.Write(BitConverter.GetBytes(plain.Length));
        body.WriteTo(packed);
    }

    /// <exception cref="InvalidDataException">The bytes are damaged.</exception>
    public static void Unpack(Stream packed, Stream plain)
    {
        Span<byte> header = stackalloc byte[HeaderSize + sizeof(int)];
        packed.ReadExactly(header);
        var length = BinaryPrimitives.ReadInt32LittleEndian(header[HeaderSize..]);
        // Checked before decoding starts; the limit is one byte under 200 MiB.
        if (length is < 0 or > Largest)
            throw new InvalidDataException($"A length of {length} bytes cannot be right.");
        using var reader = LzmaStream.Create(header[..HeaderSize].ToArray(), packed, packed.Length - packed.Position, length);
        reader.CopyTo(plain);
        // This measures the whole target stream, so it must be empty when passed in.
        if (plain.Length != length)
            throw new InvalidDataException($"{plain.Length} bytes came out instead of {length}.");
    }
}
