using Songs.Music;
using Songs.Scores;

namespace Songs.Recordings;

/// <summary>Records melody, band and drums apart and lays them together so that the melody stands in front.</summary>
public static class Mixer
{
    public static float[] Mix(Performance performance, double seconds)
    {
        Part[] parts = [.. performance.Parts];
        float[] play(Func<Part, bool> isHeard) => Synth.Render(parts, performance.Sounds.Where(sound => isHeard(parts[sound.Part])), seconds);

        float[] lead = play(part => part.Leads);
        float[] band;
        if (performance.Passages.Exists(passage => passage.Passage.Pumps > 0 || passage.Passage.Rises))
        {
            band = play(part => !part.Leads && !part.Instrument.IsDrum);
            Ducking.Apply(band, performance);
            float[] drums = play(part => !part.Leads && part.Instrument.IsDrum);
            for (int i = 0; i < band.Length; i++)
                band[i] += drums[i];
        }
        else
        {
            band = play(part => !part.Leads);
        }

        Presence.Lighten(lead);
        LayUnder(lead, band, performance);
        Width.Narrow(lead);
        return lead;
    }

    private static void LayUnder(float[] lead, float[] band, Performance performance)
    {
        double[] leadEnergy = Loudness.Weigh(lead), bandEnergy = Loudness.Weigh(band);
        int[] starts = [.. performance.Passages.Select(passage => (int)(performance.Tempo.SecondsAt(passage.At) * Synth.Rate)), leadEnergy.Length];
        double[] gains = Balance(leadEnergy, bandEnergy, starts, performance.Score.Front);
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
    }

    /// <summary>The band's gain in each passage. Where the melody rests, the band fills part of its place.</summary>
    private static double[] Balance(double[] lead, double[] band, int[] starts, double front)
    {
        double[] leads = Levels(lead, starts), bands = Levels(band, starts);
        double loudest = leads.Max();
        double[] gains = new double[bands.Length];
        for (int passage = 0; passage < gains.Length; passage++)
        {
            int singing = Enumerable.Range(0, gains.Length).Where(i => leads[i] > loudest - 20).MinBy(i => Math.Abs(i - passage));
            gains[passage] = Math.Pow(10, Math.Clamp(leads[singing] - bands[passage] - front, -12, singing == passage ? 4 : 10) / 20);
        }

        return gains;
    }

    private static double[] Levels(double[] energy, int[] starts) =>
        [.. starts.Zip(starts.Skip(1), (from, to) => Loudness.Decibels(energy.AsSpan(from, to - from).ToArray().Average()))];
}
