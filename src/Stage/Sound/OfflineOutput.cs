using Stage.Platform;

namespace Stage.Sound;

/// <summary>Plays what a clock has made due, all at once and on the thread that asks.</summary>
internal sealed class OfflineOutput(Mixer mixer, int rate, long start, Action<ReadOnlySpan<float>>? listener)
{
    private readonly float[] samples = new float[4096];

    public void CatchUp(long now)
    {
        var due = (long)((Int128)(now - start) * rate / PlatformClock.Second);
        // A test may let days go by.
        if (mixer.IsEmpty && listener == null)
            mixer.SkipTo(due);

        while (mixer.Frames < due)
        {
            var part = samples.AsSpan(0, 2 * (int)Math.Min(due - mixer.Frames, samples.Length / 2));
            mixer.Mix(part);
            listener?.Invoke(part);
        }
    }
}
