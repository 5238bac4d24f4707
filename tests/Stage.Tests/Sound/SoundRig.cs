using Stage.Sound;

namespace Stage.Tests.Sound;

/// <summary>An offline device on a clock that the test moves, with everything it played.</summary>
internal sealed class SoundRig : IDisposable
{
    public const int Rate = 48000;
    private long now = 5_000_000_000;

    public SoundRig() => Device = SoundDevice.Offline(() => now, Rate, Record);

    public SoundDevice Device { get; }

    /// <summary>The first channel of all that was played.</summary>
    public List<float> Left { get; } = new(20 * Rate);

    public List<float> Right { get; } = new(20 * Rate);

    public long Now => now;

    public void Play(double seconds) => PlayFrames((int)Math.Round(seconds * Rate));

    public void PlayFrames(int frames)
    {
        // Rounded up: the clock must have reached the last frame.
        now += (frames * 1_000_000_000L + Rate - 1) / Rate;
        Device.Update();
    }

    public static Clip Tone(double frequency, double seconds, int rate = Rate, float loudness = 0.5f)
    {
        var clip = new Clip("tone", 1, rate, (int)(seconds * rate));
        var samples = new float[clip.Frames];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = loudness * (float)Math.Sin(2 * Math.PI * frequency * i / rate);
        clip.Write(0, samples);
        return clip;
    }

    /// <summary>Samples that tell their own frame.</summary>
    public static Clip Ramp(int frames, int rate = Rate)
    {
        var clip = new Clip("ramp", 1, rate, frames);
        clip.Write(0, [.. Enumerable.Range(0, frames).Select(i => i / 1_000_000f)]);
        return clip;
    }

    public void Dispose() => Device.Dispose();

    private void Record(ReadOnlySpan<float> samples)
    {
        for (var i = 0; i < samples.Length; i += 2)
        {
            Left.Add(samples[i]);
            Right.Add(samples[i + 1]);
        }
    }
}
