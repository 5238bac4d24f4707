namespace Game.Charts.OwnMusic;

/// <summary>
/// The length of a beat at every moment of a song. Each stretch is asked after which time it repeats itself;
/// the answer is the most convincing line through all stretches that never jumps.
/// </summary>
sealed class TempoCurve
{
    private const int SLOWEST = 80;
    private const int FASTEST = 200;
    /// <summary>Most people tap near this, so of two tempos that fit, the nearer one wins.</summary>
    private const double FAVOURITE = 120;
    /// <summary>Seconds that are compared with themselves, and from one such stretch to the next.</summary>
    private const int STRETCH = 12, HOP = 1;
    /// <summary>Beat lengths that are tried, evenly spaced by ear.</summary>
    private const int PERIODS = 160;
    /// <summary>What a change of tempo costs from one stretch to the next.</summary>
    private const double INERTIA = 400;

    private readonly double[] periods = new double[PERIODS];
    private readonly int[] path;

    public TempoCurve(float[] onsets)
    {
        for (var i = 0; i < PERIODS; i++)
            periods[i] = 60.0 * OnsetEnvelope.RATE / FASTEST * Math.Pow((double)FASTEST / SLOWEST, i / (PERIODS - 1.0));

        var scores = new double[onsets.Length / (HOP * OnsetEnvelope.RATE) + 1][];
        for (var i = 0; i < scores.Length; i++) scores[i] = Score(onsets, i * HOP * OnsetEnvelope.RATE);
        path = FindPath(scores);
        for (var i = 0; i < path.Length; i++) Clarity += scores[i][path[i]] / path.Length;
    }

    /// <summary>How plainly the song repeats itself: near 0 for noise, above 1 for a drum machine.</summary>
    public double Clarity { get; }

    /// <summary>The length of a beat around a step of the envelope, in such steps.</summary>
    public double At(int step) => periods[path[Math.Min((step + HOP * OnsetEnvelope.RATE / 2) / (HOP * OnsetEnvelope.RATE), path.Length - 1)]];

    /// <summary>How well each period explains the stretch around a moment.</summary>
    private double[] Score(float[] onsets, int centre)
    {
        int length = STRETCH * OnsetEnvelope.RATE, from = centre - length / 2;
        var stretch = new float[length];
        for (var i = 0; i < length; i++)
            if (from + i >= 0 && from + i < onsets.Length) stretch[i] = onsets[from + i];

        var mean = stretch.Average();
        for (var i = 0; i < length; i++) stretch[i] -= mean;

        var likeness = new double[(int)(6 * periods[^1]) + 2];
        for (var lag = 0; lag < likeness.Length; lag++)
        {
            var sum = 0f;
            for (var i = lag; i < length; i++) sum += stretch[i] * stretch[i - lag];
            likeness[lag] = sum;
        }

        return Array.ConvertAll(periods, period =>
        {
            // Half a beat must fit too, or a waltz would be tapped in twos. Bars of two or three beats tell the length more finely.
            var fit = Near(period) + Near(period / 2) + 0.3 * Math.Max(Near(2 * period) + Near(4 * period), Near(3 * period) + Near(6 * period));
            var liking = Math.Exp(-0.5 * Math.Pow(Math.Log2(60 * OnsetEnvelope.RATE / period / FAVOURITE) / 0.9, 2));
            return fit / (likeness[0] + 1) * liking;
        });

        double Near(double lag)
        {
            var low = (int)lag;
            return likeness[low] + (likeness[low + 1] - likeness[low]) * (lag - low);
        }
    }

    private static int[] FindPath(double[][] scores)
    {
        var best = scores[0];
        var before = new int[scores.Length][];
        for (var i = 1; i < scores.Length; i++)
        {
            var next = new double[PERIODS];
            before[i] = new int[PERIODS];
            for (var to = 0; to < PERIODS; to++)
            {
                next[to] = double.NegativeInfinity;
                for (var from = 0; from < PERIODS; from++)
                {
                    var change = (to - from) / (double)PERIODS;
                    var score = best[from] - INERTIA * change * change;
                    if (score > next[to]) (next[to], before[i][to]) = (score, from);
                }
                next[to] += scores[i][to];
            }
            best = next;
        }

        var path = new int[scores.Length];
        path[^1] = Array.IndexOf(best, best.Max());
        for (var i = path.Length - 1; i > 0; i--) path[i - 1] = before[i][path[i]];
        return path;
    }
}
