using System.Buffers.Binary;

namespace Stage.Sound;

/// <summary>Looks through the pages of an Ogg file without decoding it, which takes a few milliseconds for a song.</summary>
internal static partial class OggPages
{
    private const int HeaderSize = 27, ChecksumAt = 22, LastPage = 4;

    private static readonly uint[] table = [.. Enumerable.Range(0, 256).Select(static index =>
    {
        var value = (uint)index << 24;
        for (var bit = 0; bit < 8; bit++) value = value << 1 ^ (value >> 31) * 0x04C11DB7;
        return value;
    })];

    /// <summary>Whether the file holds one stream from its first page to its last, and every byte as it was written.</summary>
    /// <param name="frames">Its length, in frames of sound.</param>
    public static bool AreWhole(ReadOnlySpan<byte> file, out long frames)
    {
        frames = 0;
        var ended = false;
        uint stream = 0;
        for (var page = 0; file.Length > 0; page++)
        {
            if (ended || file.Length < HeaderSize || !file.StartsWith("OggS"u8)) return false;
            var segments = file[HeaderSize - 1];
            var size = HeaderSize + segments;
            if (file.Length < size) return false;
            foreach (var segment in file.Slice(HeaderSize, segments)) size += segment;
            if (file.Length < size) return false;

            var owner = BinaryPrimitives.ReadUInt32LittleEndian(file[14..]);
            if (page == 0) stream = owner;
            if (owner != stream || BinaryPrimitives.ReadUInt32LittleEndian(file[18..]) != page) return false;
            if (Checksum(file[..size]) != BinaryPrimitives.ReadUInt32LittleEndian(file[ChecksumAt..])) return false;
            frames = BinaryPrimitives.ReadInt64LittleEndian(file[6..]);
            ended = (file[5] & LastPage) != 0;
            file = file[size..];
        }
        return ended && frames > 0;
    }

    /// <summary>Of a page whose own checksum counts as zero.</summary>
    public static uint Checksum(ReadOnlySpan<byte> page)
    {
        uint sum = 0;
        for (var i = 0; i < page.Length; i++)
        {
            var value = i is >= ChecksumAt and < ChecksumAt + 4 ? 0u : page[i];
            sum = sum << 8 ^ table[sum >> 24 ^ value];
        }
        return sum;
    }
}
