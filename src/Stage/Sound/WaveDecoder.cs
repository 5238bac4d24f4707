using System.Buffers.Binary;

namespace Stage.Sound;

/// <summary>Reads WAV files: whole numbers of 8 to 32 bits and floats of 32 or 64.</summary>
internal static class WaveDecoder
{
    private const int Whole = 1;
    private const int Float = 3;
    private const int Extensible = 0xFFFE;

    public static Clip Decode(string name, Stream stream)
    {
        var bytes = new byte[stream.Length - stream.Position];
        stream.ReadExactly(bytes);
        if (bytes.Length < 12 || !bytes.AsSpan(8, 4).SequenceEqual("WAVE"u8))
            throw Damaged(name, "it has no WAVE header");

        int kind = 0, channels = 0, rate = 0, bits = 0;
        ReadOnlySpan<byte> rest = bytes.AsSpan(12);
        while (rest.Length >= 8)
        {
            var id = rest[..4];
            // Recorders that were cut off leave a length of nothing or of everything: then the data goes to the end.
            var stated = BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]);
            var length = (int)Math.Min(stated, (uint)rest.Length - 8);
            var body = rest.Slice(8, length);
            if (id.SequenceEqual("fmt "u8) && length >= 16)
            {
                kind = BinaryPrimitives.ReadUInt16LittleEndian(body);
                channels = BinaryPrimitives.ReadUInt16LittleEndian(body[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(body[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(body[14..]);
                if (kind == Extensible && length >= 26)
                    kind = BinaryPrimitives.ReadUInt16LittleEndian(body[24..]);
            }
            else if (id.SequenceEqual("data"u8))
            {
                if (channels < 1 || rate < 1)
                    throw Damaged(name, "its data comes before its format");
                return Convert(name, body, kind, channels, rate, bits);
            }

            rest = rest[Math.Min(rest.Length, 8 + length + (length & 1))..];
        }

        throw Damaged(name, "it has no data");
    }

    private static Clip Convert(string name, ReadOnlySpan<byte> data, int kind, int channels, int rate, int bits)
    {
        var width = bits / 8;
        if (!(kind == Whole && bits is 8 or 16 or 24 or 32 || kind == Float && bits is 32 or 64))
            throw new InvalidDataException($"\"{name}\" is a WAV file of kind {kind} with {bits} bits, which is not read here.");

        var frames = data.Length / (width * channels);
        ClipDecoder.CheckLength(name, frames, rate);
        var samples = new float[frames * channels];
        for (var i = 0; i < samples.Length; i++)
        {
            var at = data.Slice(i * width, width);
            samples[i] = (kind, bits) switch
            {
                (Whole, 8) => (at[0] - 128) / 128f,
                (Whole, 16) => BinaryPrimitives.ReadInt16LittleEndian(at) / 32768f,
                (Whole, 24) => (at[0] | at[1] << 8 | (sbyte)at[2] << 16) / 8388608f,
                (Whole, _) => BinaryPrimitives.ReadInt32LittleEndian(at) / 2147483648f,
                (_, 32) => BinaryPrimitives.ReadSingleLittleEndian(at),
                _ => (float)BinaryPrimitives.ReadDoubleLittleEndian(at),
            };
        }

        var clip = new Clip(name, channels, rate, frames);
        clip.Write(0, samples);
        return clip;
    }

    private static InvalidDataException Damaged(string name, string how) => new($"\"{name}\" is damaged: {how}.");
}
