using System.Runtime.InteropServices;

namespace Stage.Drawing;

/// <summary>What a frame drew, in its order: a number for how each thing looks, and the pixels that it may have touched.</summary>
sealed class Marks(int width, int height)
{
    private readonly List<Mark> all = new(512);

    internal readonly record struct Mark(ulong Look, PixelArea Area);

    internal PixelArea Whole { get; } = new(0, 0, width, height);

    internal ReadOnlySpan<Mark> All => CollectionsMarshal.AsSpan(all);

    /// <summary>What touches no pixel does not count.</summary>
    internal void Add(ulong look, in PixelArea area)
    {
        if (!area.IsEmpty) all.Add(new Mark(look, area));
    }

    internal void Clear() => all.Clear();
}
