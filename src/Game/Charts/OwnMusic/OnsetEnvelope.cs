using NWaves.Transforms;

namespace Game.Charts.OwnMusic;

/// <summary>How strongly something new begins to sound, measured a hundred times a second over a whole song.</summary>
sealed class OnsetEnvelope
{
    public const int RATE = 100;
    private const double LOWEST_BAND = 60;
    /// <summary>Enough for the attack of any instrument; more only costs time.</summary>
    private const int ENOUGH_RATE = 16_000;

    private readonly int window;
    private readonly int bandCount;
    private readonly int step;
    private readonly int rate;

    /// <param name="samples">Frame by frame, the channels taking turns.</param>
    /// <param name="window">Samples that are looked at together: few tell when an attack comes, many that a pitch is new.</param>
    /// <param name="bandCount">Bands in which something new is looked for.</param>
    public OnsetEnvelope(float[] samples, int channels, int sampleRate, int window, int bandCount)
    {
        this.window = window;
        this.bandCount = bandCount;
        step = Math.Max(1, sampleRate / ENOUGH_RATE);
        rate = sampleRate / step;
        Values = Normalise(Flux(Mix(samples, channels * step)));
    }

    /// <summary>Above 0 where more begins than usual; the deviation is 1.</summary>
    public float[] Values { get; }

    /// <summary>One channel at a lower rate: each value is the mean of all channels over one step.</summary>
    private static float[] Mix(float[] samples, int width)
    {
        var mixed = new float[samples.Length / width];
        for (var i = 0; i < mixed.Length; i++)
        {
            var sum = 0f;
            foreach (var sample in samples.AsSpan(i * width, width)) sum += sample;
            mixed[i] = sum / width;
        }
        return mixed;
    }

    /// <summary>Sums over all bands how much louder each grew since the last look.</summary>
    private float[] Flux(float[] samples)
    {
        var fourier = new RealFft(window);
        var hann = new float[window];
        for (var i = 0; i < window; i++) hann[i] = 0.5f - 0.5f * MathF.Cos(2 * MathF.PI * i / window);
        var edges = BandEdges();

        var flux = new float[(int)((long)samples.Length * RATE / rate) + 1];
        float[] block = new float[window], power = new float[window / 2 + 1], bands = new float[bandCount], previous = new float[bandCount];
        for (var frame = 0; frame < flux.Length; frame++)
        {
            // The window is centred on its moment, and silent beyond the ends of the song.
            var from = (int)((long)frame * rate / RATE) - window / 2;
            for (var i = 0; i < window; i++)
                block[i] = from + i >= 0 && from + i < samples.Length ? samples[from + i] * hann[i] : 0;
            fourier.PowerSpectrum(block, power, false);

            for (var band = 0; band < bandCount; band++)
            {
                var sum = 0f;
                for (var bin = edges[band]; bin < edges[band + 1]; bin++) sum += power[bin];
                // Loudness is heard on a logarithmic scale; the 1 keeps faint noise from counting.
                bands[band] = MathF.Log(1 + 10 * sum);
                if (frame > 0) flux[frame] += Math.Max(0, bands[band] - previous[band]);
            }
            (bands, previous) = (previous, bands);
        }
        return flux;
    }

    /// <summary>Bands of equal musical width, each at least one bin.</summary>
    private int[] BandEdges()
    {
        var edges = new int[bandCount + 1];
        var highest = rate / 2.0;
        for (var i = 0; i <= bandCount; i++)
        {
            var bin = (int)Math.Round(LOWEST_BAND * Math.Pow(highest / LOWEST_BAND, i / (double)bandCount) * window / rate);
            edges[i] = Math.Min(window / 2 + 1, i == 0 ? bin : Math.Max(bin, edges[i - 1] + 1));
        }
        return edges;
    }

    /// <summary>Takes off the mean of the second around each value, so that quiet and loud parts count alike.</summary>
    private static float[] Normalise(float[] flux)
    {
        var sums = new double[flux.Length + 1];
        for (var i = 0; i < flux.Length; i++) sums[i + 1] = sums[i] + flux[i];

        var values = new float[flux.Length];
        double squares = 0;
        for (var i = 0; i < flux.Length; i++)
        {
            int from = Math.Max(0, i - RATE / 2), to = Math.Min(flux.Length, i + RATE / 2);
            values[i] = Math.Max(0, flux[i] - (float)((sums[to] - sums[from]) / (to - from)));
            squares += values[i] * values[i];
        }
        var deviation = (float)Math.Sqrt(squares / flux.Length);
        if (deviation > 0)
            for (var i = 0; i < values.Length; i++) values[i] /= deviation;
        return values;
    }
}
