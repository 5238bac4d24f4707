/*
 * Builds a zip archive whose entries are deflated and then enciphered with ZipCipher. Write goes
 * through the folder's files once: Pack makes each body, Facts describes it, and both go straight
 * to the output while a matching list record gathers in memory. The list and the end record follow
 * the last file, because they hold offsets and sizes known only then.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Game.Core;

/// <summary>Writes zip archives that need a password, which the platform's own archives cannot do.</summary>
internal static class LockedZip
{
    private const int FileMark = 0x04034b50;
    private const int ListMark = 0x02014b50;
    private const int EndMark = 0x06054b50;
    private const short Version = 20;
    private const short EncipheredWithUtf8Names = 0x0801;
    private const short Deflated = 8;
    private const int SaltLength = 12;

    public static void Write(string archive, string password, string folder)
    {
        using var output = new BinaryWriter(File.Create(archive));
        using var list = new MemoryStream();
        using var listed = new BinaryWriter(list);
        var files = Directory.GetFiles(folder, "*", SearchOption.AllDirectories);
        foreach (var file in files)
        {
            // The list record points back here, so the position is taken before the file's mark is
            // written.
            var start = (int)output.BaseStream.Position;
            var name = Encoding.UTF8.GetBytes(Path.GetRelativePath(folder, file).Replace('\\', '/'));
            var plain = File.ReadAllBytes(file);
            var packed = Pack(plain, password);
            // The packed length includes the 12 salt bytes, so even an empty file has a body.
            var facts = Facts(plain, packed.Length, File.GetLastWriteTime(file), name.Length);

            output.Write(FileMark);
            output.Write(facts);
            output.Write(name);
            output.Write(packed);

            listed.Write(ListMark);
            listed.Write(Version);
            listed.Write(facts);
            // No comment, on the first disk, no attributes.
            listed.Write(new byte[10]);
            listed.Write(start);
            listed.Write(name);
        }

        var listStart = (int)output.BaseStream.Position;
        output.Write(list.ToArray());
        output.Write(EndMark);
        output.Write(0);
        output.Write((short)files.Length);
        output.Write((short)files.Length);
        output.Write((int)list.Length);
        output.Write(listStart);
        output.Write((short)0);
    }

    /// <summary>Some random bytes go first; the last of them lets a reader tell a wrong password.</summary>
    private static byte[] Pack(byte[] plain, string password)
    {
        using var packed = new MemoryStream();
        packed.Write(RandomNumberGenerator.GetBytes(SaltLength - 1));
        // The top byte of the checksum: 0xA1 for 0xA1B2C3D4.
        packed.WriteByte((byte)(Crc32.Of(plain) >> 24));
        // Disposing the deflater writes out its last block, so this must end before the bytes are
        // taken.
        using (var deflate = new DeflateStream(packed, CompressionLevel.Fastest, leaveOpen: true))
            deflate.Write(plain);

        var bytes = packed.ToArray();
        // Salt and data go through one run, since each byte changes the keys for the next; every
        // file needs a new cipher to start from the password alone.
        new ZipCipher(password).Encrypt(bytes);
        return bytes;
    }

    /// <summary>What stands both before a file and in the list at the end.</summary>
    private static byte[] Facts(byte[] plain, int packedLength, DateTime changed, int nameLength)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(Version);
        writer.Write(EncipheredWithUtf8Names);
        writer.Write(Deflated);
        // Two-second steps fit the time into 16 bits: 13:45:30 gives 13 << 11 | 45 << 5 | 15,
        // which is 28079.
        writer.Write((short)((changed.Hour << 11) | (changed.Minute << 5) | (changed.Second / 2)));
        writer.Write((short)((Math.Max(changed.Year - 1980, 0) << 9) | (changed.Month << 5) | changed.Day));
        writer.Write(Crc32.Of(plain));
        writer.Write(packedLength);
        writer.Write(plain.Length);
        writer.Write((short)nameLength);
        writer.Write((short)0);
        return bytes.ToArray();
    }
}
