using Songs.Music;

namespace Songs.Recordings;

/// <summary>Records melody and band apart and lays them together so that the melody always stands in front.</summary>
public static class Mixer
{
    /// <summary>How far the melody stands above the band, in LU.</summary>
    private const double Front = 4.5;

    public static float[] Mix(Performance performance, double seconds)
    {
        float[] lead = Synth.Render(performance.Parts, performance.Sounds.Where(sound => performance.Parts[sound.Part].Leads), seconds);
        float[] band = Synth.Render(performance.Parts, performance.Sounds.Where(sound => !performance.Parts[sound.Part].Leads), seconds);
        Presence.Lighten(lead);
        double[] leadEnergy = Loudness.Weigh(lead), bandEnergy = Loudness.Weigh(band);

        int[] starts = [.. performance.PassageStarts.Select(start => (int)(performance.Tempo.SecondsAt(start) * Synth.Rate)), leadEnergy.Length];
        double[] gains = Balance(leadEnergy, bandEnergy, starts);
        double last = gains[0];
        int ramp = Synth.Rate / 5;
        for (int passage = 0; passage < gains.Length; passage++)
        {
            for (int i = starts[passage]; i < starts[passage + 1]; i++)
            {
                double way = Math.Min(1, (double)(i - starts[passage]) / ramp);
                float now = (float)(last + (gains[passage] - last) * way);
                lead[2 * i] += band[2 * i] * now;
                lead[2 * i + 1] += band[2 * i + 1] * now;
            }

            last = gains[passage];
        }

        Width.Narrow(lead);
        return lead;
    }

    /// <summary>The band's gain in each passage. Where the melody rests, the band fills part of its place.</summary>
    private static double[] Balance(double[] lead, double[] band, int[] starts)
    {
        double[] leads = Levels(lead, starts), bands = Levels(band, starts);
        double loudest = leads.Max();
        double[] gains = new double[bands.Length];
        for (int passage = 0; passage < gains.Length; passage++)
        {
            int singing = Enumerable.Range(0, gains.Length).Where(i => leads[i] > loudest - 20).MinBy(i => Math.Abs(i - passage));
            gains[passage] = Math.Pow(10, Math.Clamp(leads[singing] - bands[passage] - Front, -12, singing == passage ? 4 : 10) / 20);
        }

        return gains;
    }

    private static double[] Levels(double[] energy, int[] starts) =>
        [.. starts.Zip(starts.Skip(1), (from, to) => Loudness.Decibels(energy.AsSpan(from, to - from).ToArray().Average()))];
}
