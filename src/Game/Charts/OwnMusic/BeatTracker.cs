namespace Game.Charts.OwnMusic;

/// <summary>Finds the beats of a song where a listener would tap them, following the tempo when it moves.</summary>
public sealed class BeatTracker
{
    /// <summary>How much a beat off its time costs against the strength of what begins there.</summary>
    private const double TIGHTNESS = 100;
    /// <summary>Below this, the attacks of a song do not tell its beat.</summary>
    private const double UNCLEAR = 0.25;
    /// <summary>Beats on either side that steady each one.</summary>
    private const int NEIGHBOURS = 4;
    /// <summary>Steps of the envelope by which an onset may miss its beat.</summary>
    private const int NEAR = 4;

    private readonly float[] onsets;

    /// <param name="samples">Frame by frame, the channels taking turns.</param>
    public BeatTracker(float[] samples, int channels, int rate)
    {
        onsets = new OnsetEnvelope(samples, channels, rate, 1024, 40).Values;
        if (onsets.Max() <= 0) return;

        var tempo = new TempoCurve(onsets);
        if (tempo.Clarity < UNCLEAR)
        {
            // Strings and organs have no attack to speak of, but a longer look shows each new pitch.
            onsets = new OnsetEnvelope(samples, channels, rate, 4096, 120).Values;
            tempo = new TempoCurve(onsets);
        }
        Beats = Steady(FindBeats(tempo));
        if (Beats.Length > 1) BeatsPerMinute = 60 * (Beats.Length - 1) / (Beats[^1] - Beats[0]);
    }

    /// <summary>0 for a song without beats.</summary>
    public double BeatsPerMinute { get; }

    /// <summary>Seconds, evenly placed between their neighbours.</summary>
    public double[] Beats { get; } = [];

    /// <summary>The row of moments that together are strongest and most even, by dynamic programming.</summary>
    private List<int> FindBeats(TempoCurve tempo)
    {
        var logs = new double[4 * OnsetEnvelope.RATE];
        for (var i = 1; i < logs.Length; i++) logs[i] = Math.Log(i);

        var scores = new double[onsets.Length];
        var before = new int[onsets.Length];
        for (var i = 0; i < onsets.Length; i++)
        {
            var period = tempo.At(i);
            var even = Math.Log(period);
            var best = 0.0;
            before[i] = -1;
            for (var gap = (int)(period / 2); gap <= 2 * period && gap <= i; gap++)
            {
                var score = scores[i - gap] - TIGHTNESS * (logs[gap] - even) * (logs[gap] - even);
                if (score > best) (best, before[i]) = (score, i - gap);
            }
            scores[i] = onsets[i] + best;
        }

        var farthest = (int)(2 * tempo.At(onsets.Length));
        var last = 0;
        for (var i = Math.Max(0, onsets.Length - farthest); i < onsets.Length; i++)
            if (scores[i] >= scores[last] || i == 0) last = i;
        var beats = new List<int>();
        for (var i = last; i >= 0; i = before[i]) beats.Add(i);
        beats.Reverse();
        return beats;
    }

    /// <summary>How strongly something begins around a moment; 1 is usual where something does.</summary>
    public float OnsetNear(double time)
    {
        var step = (int)Math.Round(time * OnsetEnvelope.RATE);
        var strongest = 0f;
        for (var i = Math.Max(0, step - NEAR); i <= step + NEAR && i < onsets.Length; i++) strongest = Math.Max(strongest, onsets[i]);
        return strongest;
    }

    /// <summary>Lays each beat on the line through its neighbours: people keep time better than any single onset shows.</summary>
    private static double[] Steady(List<int> beats)
    {
        var times = new double[beats.Count];
        for (var i = 0; i < times.Length; i++)
        {
            int from = Math.Max(0, i - NEIGHBOURS), to = Math.Min(times.Length - 1, i + NEIGHBOURS);
            var middle = (from + to) / 2.0;
            double sum = 0, slope = 0, squares = 0;
            for (var k = from; k <= to; k++)
            {
                sum += beats[k];
                slope += (k - middle) * beats[k];
                squares += (k - middle) * (k - middle);
            }
            times[i] = (sum / (to - from + 1) + (squares > 0 ? slope / squares * (i - middle) : 0)) / OnsetEnvelope.RATE;
        }
        return times;
    }
}
