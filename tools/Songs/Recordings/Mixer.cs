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
        double[] leadEnergy = Loudness.Weigh(lead), bandEnergy = Loudness.Weigh(band);

        int[] starts = [.. performance.PassageStarts.Select(start => (int)(performance.Tempo.SecondsAt(start) * Synth.Rate)), leadEnergy.Length];
        double gain = 1, last = 1;
        int ramp = Synth.Rate / 5;
        for (int passage = 0; passage + 1 < starts.Length; passage++)
        {
            double above = Loudness.Decibels(Mean(leadEnergy, starts[passage], starts[passage + 1])) - Loudness.Decibels(Mean(bandEnergy, starts[passage], starts[passage + 1]));

            // Where the melody rests, the band keeps the place it had.
            if (above > -20)
                gain = Math.Pow(10, Math.Clamp(above - Front, -12, 3) / 20);
            else if (passage == 0)
                last = gain = 0.7;

            for (int i = starts[passage]; i < starts[passage + 1]; i++)
            {
                double way = Math.Min(1, (double)(i - starts[passage]) / ramp);
                float now = (float)(last + (gain - last) * way);
                lead[2 * i] += band[2 * i] * now;
                lead[2 * i + 1] += band[2 * i + 1] * now;
            }

            last = gain;
        }

        return lead;
    }

    private static double Mean(double[] energy, int from, int to) => energy.AsSpan(from, to - from).ToArray().Average();
}
