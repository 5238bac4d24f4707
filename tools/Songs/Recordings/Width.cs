namespace Songs.Recordings;

/// <summary>
/// Brings the two sides closer together. The sampled piano is so wide that much of it would vanish from a single small
/// loudspeaker; low tones go to the middle altogether, and what lies below them is rumble.
/// </summary>
public static class Width
{
    private const double Sides = 0.55;
    private const double LowestSide = 160;
    private const double Rumble = 42;

    public static void Narrow(float[] samples)
    {
        var middle = new LowCut(Rumble);
        var side = new LowCut(LowestSide);
        for (int i = 0; i < samples.Length; i += 2)
        {
            double centre = middle.Next((samples[i] + samples[i + 1]) / 2.0);
            double apart = side.Next((samples[i] - samples[i + 1]) / 2.0) * Sides;
            samples[i] = (float)(centre + apart);
            samples[i + 1] = (float)(centre - apart);
        }
    }

    /// <summary>A Butterworth high pass of second order.</summary>
    private sealed class LowCut
    {
        private readonly double b, a1, a2;
        private double x1, x2, y1, y2;

        public LowCut(double corner)
        {
            double k = Math.Tan(Math.PI * corner / Synth.Rate), a0 = 1 + k * Math.Sqrt(2) + k * k;
            b = 1 / a0;
            a1 = 2 * (k * k - 1) / a0;
            a2 = (1 - k * Math.Sqrt(2) + k * k) / a0;
        }

        public double Next(double x)
        {
            double y = b * (x - 2 * x1 + x2) - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            return y;
        }
    }
}
