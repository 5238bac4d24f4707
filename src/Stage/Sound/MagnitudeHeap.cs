using System.Runtime.CompilerServices;

namespace Stage.Sound;

/// <summary>Gives back the loudest entry first. Its room is fixed, so the sound thread never allocates.</summary>
internal sealed class MagnitudeHeap(int room)
{
    // Magnitude above, entry below: the bits of floats from 0 up are ordered as the floats are.
    private readonly ulong[] heap = new ulong[room];

    public int Count { get; private set; }

    public void Clear() => Count = 0;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Push(float magnitude, int entry)
    {
        var heap = this.heap;
        var pushed = (ulong)BitConverter.SingleToUInt32Bits(magnitude) << 32 | (uint)entry;
        var at = Count++;
        while (at > 0)
        {
            var parent = (at - 1) >> 1;
            if (heap[parent] >= pushed)
                break;
            heap[at] = heap[parent];
            at = parent;
        }

        heap[at] = pushed;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public int Pop()
    {
        var heap = this.heap;
        var loudest = heap[0];
        var count = --Count;
        var moved = heap[count];
        var at = 0;
        while (true)
        {
            var child = 2 * at + 1;
            if (child >= count)
                break;
            // Without a branch: which child is larger cannot be foreseen.
            child += child + 1 < count && heap[child + 1] > heap[child] ? 1 : 0;
            if (heap[child] <= moved)
                break;
            heap[at] = heap[child];
            at = child;
        }

        heap[at] = moved;
        return (int)(uint)loudest;
    }
}
