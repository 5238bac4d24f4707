namespace Stage.Sound;

/// <summary>
/// Hands the newest value from one thread to others; neither side ever waits for the other.
/// The writer fills the next of a few slots, so a reader is disturbed only when it sleeps through a whole round, and then reads again.
/// </summary>
internal sealed class Latest<T> where T : struct
{
    private const int Slots = 8;

    private readonly T[] slots = new T[Slots];
    private int written;

    public void Write(in T value)
    {
        var next = written + 1;
        slots[next & (Slots - 1)] = value;
        Volatile.Write(ref written, next);
    }

    /// <summary>Also overwrites every older value, so that nothing it refers to is kept alive.</summary>
    public void WriteThrough(in T value)
    {
        for (var i = 0; i < Slots; i++)
            Write(value);
    }

    public T Read()
    {
        while (true)
        {
            var newest = Volatile.Read(ref written);
            var value = slots[newest & (Slots - 1)];
            Interlocked.MemoryBarrier();
            if (Volatile.Read(ref written) - newest < Slots - 1)
                return value;
        }
    }
}
