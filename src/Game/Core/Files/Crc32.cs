namespace Game.Core;

/// <summary>The checksum that zip archives keep of each file, and that their cipher is made of.</summary>
internal static class Crc32
{
    private static readonly uint[] table = [.. Enumerable.Range(0, 256).Select(value => Shift((uint)value))];

    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        foreach (var value in bytes)
            sum = Add(sum, value);

        return ~sum;
    }

    public static uint Add(uint sum, byte value) => (sum >> 8) ^ table[(byte)sum ^ value];

    private static uint Shift(uint value)
    {
        for (var bit = 0; bit < 8; bit++)
            value = (value & 1) == 0 ? value >> 1 : (value >> 1) ^ 0xEDB88320;

        return value;
    }
}
