namespace Stage.Sound;

/// <summary>The last samples that went by. Read while it is written it may show a seam, which a picture of sound forgives.</summary>
internal sealed class SampleRing
{
    private const int Size = 1024;

    private readonly float[] samples = new float[Size];
    private int end;

    public void Add(ReadOnlySpan<float> more)
    {
        var at = end;
        foreach (var sample in more)
        {
            samples[at] = sample;
            at = at + 1 & Size - 1;
        }

        end = at;
    }

    /// <summary>Copies out the newest samples, the oldest of them first.</summary>
    public void Read(Span<float> latest)
    {
        var at = end - latest.Length & Size - 1;
        for (var i = 0; i < latest.Length; i++)
            latest[i] = samples[at + i & Size - 1];
    }
}
