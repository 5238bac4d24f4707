namespace Server.Tests;

/// <summary>Time that passes when a test says so.</summary>
internal sealed class ManualClock : TimeProvider
{
    private long now;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Interlocked.Read(ref now);

    public void Pass(double seconds) => Interlocked.Add(ref now, (long)(seconds * TimeSpan.TicksPerSecond));
}
