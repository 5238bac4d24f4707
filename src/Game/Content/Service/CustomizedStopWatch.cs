using System.Diagnostics;

namespace Game.Content;

/// <summary>Measures a download. It stands still while the game is away.</summary>
public sealed class CustomizedStopWatch
{
    private static readonly List<CustomizedStopWatch> running = [];

    private readonly Stopwatch watch = Stopwatch.StartNew();

    private CustomizedStopWatch() => running.Add(this);

    public int Milliseconds => (int)watch.ElapsedMilliseconds;

    public static CustomizedStopWatch StartNew() => new();

    /// <summary>The game goes away, or comes back.</summary>
    public static void Pause(bool isAway)
    {
        foreach (var one in running)
        {
            if (isAway) one.watch.Stop();
            else one.watch.Start();
        }
    }

    /// <returns>How long it took, of which at least a moment.</returns>
    public int EndLife()
    {
        watch.Stop();
        running.Remove(this);
        return Math.Max(1, Milliseconds);
    }
}
