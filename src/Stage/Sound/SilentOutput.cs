using Stage.Platform;

namespace Stage.Sound;

/// <summary>Stands in for a sound card: asks for sound at exactly the right pace and lets it fall silent.</summary>
internal sealed class SilentOutput : IDisposable
{
    private const int BlocksPerSecond = 50;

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
        var frames = rate / BlocksPerSecond;
        var samples = new float[2 * frames];
        var start = time();
        for (long block = 0; !isOver; block++)
        {
            var due = start + block * PlatformClock.Second / BlocksPerSecond;
            var early = due - time();
            if (early > 0)
                Thread.Sleep(TimeSpan.FromMicroseconds(early / 1000.0));
            fill(samples, due);
        }
    }
}
