namespace Songs.Recordings;

/// <summary>Integrated loudness in LUFS, after ITU-R BS.1770: weighted for the ear, with silence and quiet passages left out.</summary>
public static class Loudness
{
    public static double Measure(float[] samples)
    {
        double[] energy = Weigh(samples);
        int step = Synth.Rate / 10;
        double[] steps = [.. Enumerable.Range(0, energy.Length / step).Select(i => energy.AsSpan(i * step, step).ToArray().Sum())];
        double[] blocks = [.. Enumerable.Range(0, Math.Max(0, steps.Length - 3)).Select(i => (steps[i] + steps[i + 1] + steps[i + 2] + steps[i + 3]) / (4 * step))];
        double[] heard = [.. blocks.Where(block => Decibels(block) > -70)];
        if (heard.Length == 0)
            return -70;

        double threshold = Decibels(heard.Average()) - 10;
        return Decibels(heard.Where(block => Decibels(block) > threshold).Average());
    }

    /// <summary>The energy of every frame as the ear weighs it.</summary>
    public static double[] Weigh(float[] samples)
    {
        double[] energy = new double[samples.Length / 2];
        for (int channel = 0; channel < 2; channel++)
        {
            Filter shelf = Shelf(), high = HighPass();
            for (int i = 0; i < energy.Length; i++)
            {
                double weighted = high.Next(shelf.Next(samples[2 * i + channel]));
                energy[i] += weighted * weighted;
            }
        }

        return energy;
    }

    public static double Decibels(double energy) => -0.691 + 10 * Math.Log10(energy + 1e-20);

    private static Filter Shelf()
    {
        double k = Math.Tan(Math.PI * 1681.974450955533 / Synth.Rate), q = 0.7071752369554196;
        double high = Math.Pow(10, 3.999843853973347 / 20), band = Math.Pow(high, 0.4996667741545416);
        double a0 = 1 + k / q + k * k;
        return new Filter((high + band * k / q + k * k) / a0, 2 * (k * k - high) / a0, (high - band * k / q + k * k) / a0,
            2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
    }

    private static Filter HighPass()
    {
        double k = Math.Tan(Math.PI * 38.13547087602444 / Synth.Rate), q = 0.5003270373238773;
        double a0 = 1 + k / q + k * k;
        return new Filter(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0);
    }

    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double x1, x2, y1, y2;

        public double Next(double x)
        {
            double y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            return y;
        }
    }
}
