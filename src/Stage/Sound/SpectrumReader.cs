namespace Stage.Sound;

/// <summary>Turns the newest samples of a voice into loudness by frequency.</summary>
internal sealed class SpectrumReader
{
    private const int Size = 2 * Voice.SpectrumBins;

    private readonly Fourier fourier = new(Size);
    private readonly float[] real = new float[Size];
    private readonly float[] imaginary = new float[Size];

    public SampleRing Samples { get; } = new();

    public void Read(Span<float> bins)
    {
        if (bins.Length != Voice.SpectrumBins)
            throw new ArgumentException($"A spectrum has {Voice.SpectrumBins} bins.", nameof(bins));
        Samples.Read(real);
        Array.Clear(imaginary);
        fourier.Transform(real, imaginary);
        for (var i = 0; i < bins.Length; i++)
            bins[i] = MathF.Sqrt(real[i] * real[i] + imaginary[i] * imaginary[i]) * 2 / Size;
    }
}
