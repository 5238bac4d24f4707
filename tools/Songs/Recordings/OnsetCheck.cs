using Songs.Charts;

namespace Songs.Recordings;

/// <summary>Listens to a finished recording: is a note struck where each tile lies?</summary>
public static class OnsetCheck
{
    private const double Tolerance = 0.018;
    private const double Search = 0.040;

    /// <summary>Another strike close by may be this much sharper and still not be taken for the tile's own.</summary>
    private const double Clear = 0.75;

    /// <summary>The tiles, by their time in seconds, whose note is heard more than 18 ms away from them.</summary>
    public static double[] FindStrayTiles(Chart chart, string recording)
    {
        double[] energy = SumStrikes(Vorbis.Read(recording));
        return [.. chart.Tiles.Select(tile => chart.SecondsAt(tile.At)).Where(at => !IsStruck(energy, at))];
    }

    /// <summary>Whether the sharpest rise near the expected moment is as good as any further around it.</summary>
    private static bool IsStruck(double[] energy, double at)
    {
        double near = 0, around = 0;
        for (double offset = -Search; offset <= Search; offset += 0.0005)
        {
            double rise = Mean(energy, at + offset, 0.006) / Mean(energy, at + offset - 0.012, 0.011);
            around = Math.Max(around, rise);
            if (Math.Abs(offset) <= Tolerance)
                near = Math.Max(near, rise);
        }

        return near >= Clear * around;
    }

    /// <summary>A running sum of the energy of the highest tones: the hammer's strike stands out there, held notes do not.</summary>
    private static double[] SumStrikes(float[] samples)
    {
        double[] sum = new double[samples.Length / 2 + 1];
        double last = 0, beforeLast = 0;
        for (int i = 0; i < sum.Length - 1; i++)
        {
            double now = 32768.0 * (samples[2 * i] + samples[2 * i + 1]);
            double bend = now - 2 * last + beforeLast;
            sum[i + 1] = sum[i] + bend * bend;
            (beforeLast, last) = (last, now);
        }

        return sum;
    }

    private static double Mean(double[] sum, double from, double length)
    {
        int start = Math.Clamp((int)(from * Synth.Rate), 0, sum.Length - 2);
        int end = Math.Clamp((int)((from + length) * Synth.Rate), start + 1, sum.Length - 1);
        return (sum[end] - sum[start]) / (end - start) + 50;
    }
}
