namespace Server.Tests;

/// <summary>Time that passes when a test says so.</summary>
internal sealed class ManualClock : TimeProvider
{
    private static readonly DateTimeOffset began = new(2026, 1, 6, 12, 0, 0, TimeSpan.Zero);
    private long now;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Interlocked.Read(ref now);

    public override DateTimeOffset GetUtcNow() => began.AddTicks(GetTimestamp());

    public void Pass(double seconds) => Interlocked.Add(ref now, (long)(seconds * TimeSpan.TicksPerSecond));
}
