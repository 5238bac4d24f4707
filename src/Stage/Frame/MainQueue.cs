using System.Collections.Concurrent;

namespace Stage.Frame;

/// <summary>Work that other threads hand to the thread of the game. It runs in the next frame, in the order in which it came.</summary>
/// <remarks>As the synchronisation context of the game's thread it also brings every <c>await</c> back there.</remarks>
public sealed class MainQueue : SynchronizationContext
{
    private static readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> waiting = new();
    private static volatile Action? sleeper;
    private static int mainThread = Environment.CurrentManagedThreadId;

    public static bool IsMainThread => Environment.CurrentManagedThreadId == mainThread;

    /// <summary>Runs the work on the game's thread, in the next frame.</summary>
    public static void Post(Action work) => Add(static state => ((Action)state!)(), work);

    public override void Post(SendOrPostCallback work, object? state) => Add(work, state);

    public override void Send(SendOrPostCallback work, object? state)
    {
        if (IsMainThread)
            work(state);
        else
            throw new InvalidOperationException("Waiting for the game's thread would freeze it; use Post.");
    }

    internal static bool IsEmpty => waiting.IsEmpty;

    /// <summary>What wakes the game's thread when work comes, called from any thread; none while it is awake.</summary>
    internal static Action? Sleeper
    {
        set => sleeper = value;
    }

    private static void Add(SendOrPostCallback work, object? state)
    {
        waiting.Enqueue((work, state));
        sleeper?.Invoke();
    }

    /// <summary>Makes the current thread the game's thread.</summary>
    internal static void Claim()
    {
        mainThread = Environment.CurrentManagedThreadId;
        if (Current is not MainQueue)
            SetSynchronizationContext(new MainQueue());
    }

    internal static void Run()
    {
        // What this work hands over in turn waits for the next frame, so that a frame always ends.
        for (var left = waiting.Count; left > 0 && waiting.TryDequeue(out var next); left--)
        {
            try
            {
                next.Work(next.State);
            }
            catch (Exception exception)
            {
                Fault.Report(next.State, exception);
            }
        }
    }

    internal static void Reset() => waiting.Clear();
}
