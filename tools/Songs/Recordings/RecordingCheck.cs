namespace Songs.Recordings;

/// <summary>Measures a finished recording: all are equally loud, none clips, and none begins or ends with a click.</summary>
public static class RecordingCheck
{
    private const double Loudness = Recording.Loudness;

    /// <summary>What a first or last sample may be without being heard as a click.</summary>
    private const double Silence = 0.004;

    public static string Describe(string path)
    {
        (double loudness, double peak, double edge, double seconds) = Measure(path);
        return $"{Path.GetFileName(path)}: {seconds:0.0} s, {loudness:0.0} LUFS, peak {peak:0.00}, edges {edge:0.0000}, {new FileInfo(path).Length / 1000} kB";
    }

    public static IEnumerable<string> FindFaults(string path)
    {
        (double loudness, double peak, double edge, _) = Measure(path);
        if (Math.Abs(loudness - Loudness) > 0.5)
            yield return $"the loudness is {loudness:0.0} LUFS instead of {Loudness}";
        if (peak > 0.999)
            yield return "it clips";
        if (edge > Silence)
            yield return $"it clicks: a sample at its edge is {edge:0.000}";
    }

    private static (double Loudness, double Peak, double Edge, double Seconds) Measure(string path)
    {
        float[] samples = Vorbis.Read(path);
        double edge = samples[..2].Concat(samples[^2..]).Max(Math.Abs);
        return (Recordings.Loudness.Measure(samples), samples.Max(Math.Abs), edge, samples.Length / 2.0 / Synth.Rate);
    }
}
