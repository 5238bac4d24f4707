using Songs.Music;

namespace Songs.Recordings;

/// <summary>Records melody, band and drums apart and lays them together so that the melody stands in front.</summary>
public static class Mixer
{
    /// <summary>The decibels that one step of written loudness makes.</summary>
    private const double Growth = 0.13;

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
        double[] growth = Grow(leadEnergy, bandEnergy, starts, gains, [.. performance.Passages.Select(passage => (passage.Passage.LoudFrom + passage.Passage.LoudTo) / 2)]);
        (double Band, double All) last = (gains[0], growth[0]);
        int ramp = Synth.Rate / 5;
        for (int passage = 0; passage < gains.Length; passage++)
        {
            for (int i = starts[passage]; i < starts[passage + 1]; i++)
            {
                double way = Math.Min(1, (double)(i - starts[passage]) / ramp);
                float under = (float)(last.Band + (gains[passage] - last.Band) * way), all = (float)(last.All + (growth[passage] - last.All) * way);
                lead[2 * i] = (lead[2 * i] + band[2 * i] * under) * all;
                lead[2 * i + 1] = (lead[2 * i + 1] + band[2 * i + 1] * under) * all;
            }

            last = (gains[passage], growth[passage]);
        }
    }

    /// <summary>Whoever leads, a passage that is written louder is heard louder.</summary>
    private static double[] Grow(double[] lead, double[] band, int[] starts, double[] gains, double[] written)
    {
        double[] heard = [.. Levels(lead, starts).Zip(Levels(band, starts), gains).Select(levels =>
            10 * Math.Log10(Math.Pow(10, levels.First / 10) + Math.Pow(10, levels.Second / 10) * levels.Third * levels.Third))];
        double loudest = written.Max(), reference = heard.Where((_, i) => written[i] > loudest - 10).Average();
        return [.. heard.Zip(written, (level, loud) => Math.Pow(10, Math.Clamp(reference + (loud - loudest) * Growth - level, -8, 8) / 20))];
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
