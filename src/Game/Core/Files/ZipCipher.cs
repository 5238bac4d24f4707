using System.Text;

namespace Game.Core;

/// <summary>
/// The cipher of zip archives that every zip program knows. It keeps files from curious eyes, not from anyone who
/// means to break it.
/// </summary>
internal sealed class ZipCipher
{
    private uint first = 0x12345678;
    private uint second = 0x23456789;
    private uint third = 0x34567890;

    public ZipCipher(string password)
    {
        foreach (var value in Encoding.UTF8.GetBytes(password))
            Mix(value);
    }

    public void Encrypt(Span<byte> bytes)
    {
        foreach (ref var value in bytes)
        {
            var plain = value;
            var mask = (third | 2) & 0xFFFF;
            value ^= (byte)((mask * (mask ^ 1)) >> 8);
            Mix(plain);
        }
    }

    private void Mix(byte plain)
    {
        first = Crc32.Add(first, plain);
        second = (second + (byte)first) * 134775813 + 1;
        third = Crc32.Add(third, (byte)(second >> 24));
    }
}
