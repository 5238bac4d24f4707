using System.Buffers.Binary;

namespace Game.Tests;

/// <summary>Makes short recordings as WAV files: one channel, 16 bits a sample.</summary>
internal static class WaveFile
{
    private const int HeaderLength = 44;

    /// <param name="sample">The value of the n-th sample, from -1 to 1; without it there is silence.</param>
    public static byte[] Make(int rate, double seconds, Func<int, float>? sample = null)
    {
        var count = (int)(rate * seconds);
        var file = new byte[HeaderLength + count * 2];
        "RIFF"u8.CopyTo(file);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        "data"u8.CopyTo(file.AsSpan(36));
        (int at, int value)[] numbers =
            [(4, file.Length - 8), (16, 16), (20, 0x10001), (24, rate), (28, rate * 2), (32, 0x100002), (40, count * 2)];
        foreach (var (at, value) in numbers) BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(at), value);
        for (var i = 0; sample != null && i < count; i++)
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(HeaderLength + i * 2), (short)(sample(i) * short.MaxValue));
        return file;
    }
}
