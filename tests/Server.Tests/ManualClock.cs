/*
 * Gives tests a clock that stands still until Pass is called. Timestamp and UTC time both come
 * from one tick count, and the timers that the server asks for are kept in a set until they are
 * disposed of. Pass adds the time first, so the callbacks, run on the caller's thread, already see
 * the new time.
 */
using System.Collections.Concurrent;

namespace Server.Tests;

/// <summary>Time that passes when a test says so. Whatever is due by then has been done when it has passed.</summary>
internal sealed class ManualClock : TimeProvider
{
    private static readonly DateTimeOffset began = new(2026, 1, 6, 12, 0, 0, TimeSpan.Zero);
    private readonly ConcurrentDictionary<Repeated, bool> timers = new();
    private long now;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Interlocked.Read(ref now);

    public override DateTimeOffset GetUtcNow() => began.AddTicks(GetTimestamp());

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        // Due time and period are not used: each Pass calls a timer once, whether it moves by 7
        // seconds or by 15 days.
        var timer = new Repeated(() => callback(state), it => timers.TryRemove(it, out _));
        timers[timer] = true;
        return timer;
    }

    public void Pass(double seconds)
    {
        Interlocked.Add(ref now, (long)(seconds * TimeSpan.TicksPerSecond));
        foreach (var timer in timers.Keys) timer.Act();
    }

    private sealed record Repeated(Action Act, Action<Repeated> Ended) : ITimer
    {
        public bool Change(TimeSpan dueTime, TimeSpan period) => false;

        public void Dispose() => Ended(this);

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
