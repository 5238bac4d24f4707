namespace Songs.Recordings;

/// <summary>Lifts the upper tones a little, so that the piano speaks clearly from small loudspeakers too.</summary>
public static class Presence
{
    private const double Corner = 3200;
    private const double Lift = 3.5;

    public static void Lighten(float[] samples)
    {
        // A high shelf of second order with a slope of one.
        double a = Math.Pow(10, Lift / 40), w = 2 * Math.PI * Corner / Synth.Rate, cos = Math.Cos(w), beta = Math.Sin(w) * Math.Sqrt(2 * a);
        double a0 = a + 1 - (a - 1) * cos + beta;
        double b0 = a * (a + 1 + (a - 1) * cos + beta) / a0, b1 = -2 * a * (a - 1 + (a + 1) * cos) / a0, b2 = a * (a + 1 + (a - 1) * cos - beta) / a0;
        double a1 = 2 * (a - 1 - (a + 1) * cos) / a0, a2 = (a + 1 - (a - 1) * cos - beta) / a0;

        for (int channel = 0; channel < 2; channel++)
        {
            double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
            for (int i = channel; i < samples.Length; i += 2)
            {
                double x = samples[i], y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
                (x2, x1, y2, y1) = (x1, x, y1, y);
                samples[i] = (float)y;
            }
        }
    }
}
