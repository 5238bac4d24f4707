namespace Stage.Sound;

/// <summary>Adds up what all voices play. Runs on the sound thread; voices come and go on the main thread.</summary>
internal sealed class Mixer
{
    /// <summary>Frames mixed in one go.</summary>
    public const int Block = 256;

    private readonly float[] left = new float[Block];
    private readonly float[] right = new float[Block];
    private readonly Limiter limiter = new();

    // Replaced as a whole, so that the sound thread can walk it undisturbed.
    private volatile VoicePlayer[] players = [];

    /// <summary>Frames mixed since the beginning.</summary>
    public long Frames { get; private set; }

    public bool IsEmpty => players.Length == 0;

    /// <summary>Lets a player in and those out that have left meanwhile.</summary>
    public void Add(VoicePlayer player) => players = [.. players.Where(other => !other.HasLeft), player];

    /// <summary>Lets time pass in which nothing can sound.</summary>
    public void SkipTo(long frame) => Frames = Math.Max(Frames, frame);

    /// <summary>Fills a buffer with the next frames, left and right taking turns.</summary>
    public void Mix(Span<float> samples)
    {
        var playing = players;
        while (samples.Length > 0)
        {
            var count = Math.Min(Block, samples.Length / 2);
            var toLeft = left.AsSpan(0, count);
            var toRight = right.AsSpan(0, count);
            toLeft.Clear();
            toRight.Clear();
            foreach (var player in playing)
                MixSafely(player, toLeft, toRight);
            limiter.Apply(toLeft, toRight);
            for (var i = 0; i < count; i++)
            {
                samples[2 * i] = toLeft[i];
                samples[2 * i + 1] = toRight[i];
            }

            samples = samples[(2 * count)..];
            Frames += count;
        }
    }

    /// <summary>On the sound thread an exception would end the program: it ends the voice instead.</summary>
    private void MixSafely(VoicePlayer player, Span<float> toLeft, Span<float> toRight)
    {
        if (player.HasLeft)
            return;
        try
        {
            player.Mix(toLeft, toRight, Frames);
        }
        catch (Exception exception)
        {
            player.HasLeft = true;
            Log.Exception("sound", exception, "Mixing a voice");
        }
    }
}
