namespace Stage.Drawing;

/// <summary>The threads that draw together where there is no graphics card. They sleep between frames.</summary>
static class Crew
{
    private static readonly Lock turn = new();
    private static readonly SemaphoreSlim called = new(0);
    private static Action<int, int> work = static (_, _) => { };
    private static int parts, next, busy;
    private static bool isHired;

    /// <summary>With the thread that asks. Two cores are left to sound, to loading and to whatever else the player runs.</summary>
    internal static int Size { get; } = Math.Min(Environment.ProcessorCount, Math.Clamp(Environment.ProcessorCount - 2, 2, 6));

    /// <summary>Does all parts and returns when the last is done. The work is told the part and the number of its thread.</summary>
    internal static void Run(int count, Action<int, int> part)
    {
        lock (turn)
        {
            (work, parts, next) = (part, count, 0);
            var helpers = Math.Min(count, Size) - 1;
            if (helpers > 0)
            {
                if (!isHired) Hire();
                Volatile.Write(ref busy, helpers);
                called.Release(helpers);
            }
            Help(0);
            // The others are on their last part: less than a sleep would take.
            var wait = new SpinWait();
            while (Volatile.Read(ref busy) > 0) wait.SpinOnce(-1);
        }
    }

    private static void Hire()
    {
        isHired = true;
        for (var i = 1; i < Size; i++)
        {
            var number = i;
            new Thread(() => Serve(number)) { IsBackground = true, Name = $"Drawing {number}" }.Start();
        }
    }

    private static void Serve(int number)
    {
        while (true)
        {
            called.Wait();
            Help(number);
            Interlocked.Decrement(ref busy);
        }
    }

    private static void Help(int number)
    {
        for (var part = Interlocked.Increment(ref next) - 1; part < parts; part = Interlocked.Increment(ref next) - 1) work(part, number);
    }
}
