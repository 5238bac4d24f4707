namespace Songs.Recordings;

/// <summary>Brings a recording to its loudness without clipping and gives it a clean end.</summary>
public static class Mastering
{
    /// <summary>Room above the loudest peak, since the encoder adds a little.</summary>
    private const float Ceiling = 0.78f;

    /// <summary>Frames until the first sound is there.</summary>
    private const int FirstRise = Synth.Rate / 200;

    public static float[] Finish(float[] samples, double loudness, double fade)
    {
        float[] result = samples;
        double gain = Decibels(loudness - Loudness.Measure(samples));
        for (int pass = 0; pass < 4; pass++)
        {
            result = Limit(samples, gain);
            double missing = loudness - Loudness.Measure(result);
            if (Math.Abs(missing) < 0.05)
                break;

            gain *= Decibels(missing * 1.2);
        }

        // The front is cut off right where the first strike begins: a moment's rise keeps it from clicking.
        for (int i = 0; fade > 0 && i < FirstRise; i++)
        {
            float way = (float)i / FirstRise;
            result[2 * i] *= way * way;
            result[2 * i + 1] *= way * way;
        }

        int frames = (int)(fade * Synth.Rate);
        int start = result.Length / 2 - frames;
        for (int i = 0; i < frames; i++)
        {
            float way = 1 - (float)i / frames;
            result[2 * (start + i)] *= way * way;
            result[2 * (start + i) + 1] *= way * way;
        }

        return result;
    }

    private static double Decibels(double value) => Math.Pow(10, value / 20);

    /// <summary>Turns down around each peak, quickly before it and slowly after, and never shapes the wave itself.</summary>
    private static float[] Limit(float[] samples, double gain)
    {
        int frames = samples.Length / 2, reach = Synth.Rate / 250;
        float[] needed = new float[frames];
        for (int i = 0; i < frames; i++)
        {
            double peak = Math.Max(Math.Abs(samples[2 * i]), Math.Abs(samples[2 * i + 1])) * gain;
            needed[i] = peak > Ceiling ? (float)(Ceiling / peak) : 1;
        }

        float[] lowest = SlidingMinimum(needed, reach);
        double release = 1 - Math.Exp(-1.0 / (0.12 * Synth.Rate));
        double held = 1;
        for (int i = 0; i < frames; i++)
        {
            held = Math.Min(lowest[i], held + (1 - held) * release);
            lowest[i] = (float)held;
        }

        float[] result = new float[samples.Length];
        double sum = 0;
        int width = 2 * reach + 1;
        for (int i = -reach; i < reach; i++)
            sum += lowest[Math.Clamp(i, 0, frames - 1)];

        for (int i = 0; i < frames; i++)
        {
            sum += lowest[Math.Min(i + reach, frames - 1)];
            float smooth = (float)(sum / width * gain);
            result[2 * i] = samples[2 * i] * smooth;
            result[2 * i + 1] = samples[2 * i + 1] * smooth;
            sum -= lowest[Math.Max(i - reach, 0)];
        }

        return result;
    }

    private static float[] SlidingMinimum(float[] values, int reach)
    {
        var candidates = new LinkedList<int>();
        float[] result = new float[values.Length];
        for (int i = 0; i < values.Length + reach; i++)
        {
            if (i < values.Length)
            {
                while (candidates.Last is { } last && values[last.Value] >= values[i])
                    candidates.RemoveLast();

                candidates.AddLast(i);
            }

            int centre = i - reach;
            if (centre < 0)
                continue;

            while (candidates.First!.Value < centre - reach)
                candidates.RemoveFirst();

            result[centre] = values[candidates.First.Value];
        }

        return result;
    }
}
