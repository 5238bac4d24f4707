using Stage.Platform;

namespace Stage.Sound;

/// <summary>Stands in for a sound card: asks for sound at exactly the right pace and lets it fall silent.</summary>
internal sealed class SilentOutput : IDisposable
{
    private const int BlocksPerSecond = 100, BlocksPerSecondCoarse = 25;

    /// <summary>Nobody plays to the sound, so its clock need not be as fine, and the machine may sleep longer.</summary>
    internal static volatile bool IsCoarse;

    private readonly Thread thread;
    private volatile bool isOver;

    /// <param name="fill">Called with a buffer and the moment at which its first frame would be heard.</param>
    public SilentOutput(int rate, Func<long> time, SoundDevice.Fill fill)
    {
        thread = new Thread(() => Run(rate, time, fill)) { Name = "silent sound", IsBackground = true };
        thread.Start();
    }

    public void Dispose()
    {
        isOver = true;
        thread.Join();
    }

    private void Run(int rate, Func<long> time, SoundDevice.Fill fill)
    {
        var samples = new float[2 * (rate / BlocksPerSecondCoarse)];
        var start = time();
        for (long played = 0; !isOver;)
        {
            var frames = rate / (IsCoarse ? BlocksPerSecondCoarse : BlocksPerSecond);
            var due = start + played * PlatformClock.Second / rate;
            var early = due - time();
            if (early > 0)
                Thread.Sleep(TimeSpan.FromMicroseconds(early / 1000.0));
            fill(samples.AsSpan(0, 2 * frames), due);
            played += frames;
        }
    }
}
