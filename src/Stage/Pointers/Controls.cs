using Stage.Frame;
using Stage.Platform;

namespace Stage.Pointers;

/// <summary>
/// Fingers, keys, wheel and notices of the current frame. The window fills <see cref="Queue"/> between frames, a test may
/// add to it; whoever wants keys reads it from a <see cref="Loop.Input"/> hook. It is empty again after the frame.
/// </summary>
public static class Controls
{
    public static InputQueue Queue { get; private set; } = new();

    /// <summary>Gives out what comes in through this queue from the next frame on.</summary>
    public static void Open(InputQueue queue)
    {
        Queue = queue;
        Loop.Input.Remove(GiveOut);
        Loop.Input.Add(GiveOut);
        Loop.EndOfFrame.Remove(queue.Clear);
        Loop.EndOfFrame.Add(queue.Clear, int.MaxValue);
    }

    private static void GiveOut()
    {
        foreach (var pointer in Queue.Pointers) PointerHub.Take(pointer);
    }
}
