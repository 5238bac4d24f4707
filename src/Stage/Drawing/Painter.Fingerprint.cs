using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Stage.Drawing;

// Tells whether a frame shows what the last one showed, without looking at a pixel.
public sealed unsafe partial class Painter
{
    /// <summary>Stands for all that was drawn since the start of the frame: another colour, place or picture gives another number.</summary>
    internal ulong Fingerprint { get; private set; }

    /// <param name="call">Its own line stands for the kind of call.</param>
    private void Note<T>(in T value, [CallerLineNumber] int call = 0) where T : unmanaged =>
        Note(MemoryMarshal.CreateReadOnlySpan(in value, 1), call);

    private void Note<T>(ReadOnlySpan<T> values, [CallerLineNumber] int call = 0) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(values);
        var mixed = Mixed(Fingerprint, (ulong)call << 32 | (uint)bytes.Length);
        foreach (var part in MemoryMarshal.Cast<byte, ulong>(bytes)) mixed = Mixed(mixed, part);
        foreach (var part in bytes[(bytes.Length & ~7)..]) mixed = Mixed(mixed, part);
        Fingerprint = mixed;
    }

    private void Note(Sprite sprite, [CallerLineNumber] int call = 0) => Note((sprite.Picture.Number, sprite.Area), call);

    private static ulong Mixed(ulong state, ulong value)
    {
        state = (state ^ value) * 0x9E3779B97F4A7C15;
        return state ^ state >> 29;
    }
}
