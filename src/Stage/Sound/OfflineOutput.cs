namespace Stage.Sound;

/// <summary>Plays what a clock has made due, all at once and on the thread that asks.</summary>
internal sealed class OfflineOutput(int rate, long start, SoundDevice.Fill fill, Action<ReadOnlySpan<float>>? listener)
{
    private readonly float[] samples = new float[4096];
    private long played;

    public void CatchUp(long now)
    {
        var due = (long)((Int128)(now - start) * rate / 1_000_000_000);
        while (played < due)
        {
            var part = samples.AsSpan(0, 2 * (int)Math.Min(due - played, samples.Length / 2));
            fill(part, start + (long)((Int128)played * 1_000_000_000 / rate));
            listener?.Invoke(part);
            played += part.Length / 2;
        }
    }
}
