using Songs.Music;
using Songs.Scores;

namespace Songs.Recordings;

/// <summary>What dance music does to its band: it ducks under the bass drum, and before a drop it thins out from below.</summary>
public static class Ducking
{
    private const string BassDrum = "kick";

    /// <summary>Seconds until the band is back after a stroke.</summary>
    private const double Recovery = 0.11;

    /// <summary>The lowest tones that are left at the end of a rise, in hertz.</summary>
    private const double Thinnest = 900;

    public static void Apply(float[] band, Performance performance)
    {
        double[] strokes = [.. performance.Sounds.Where(sound => performance.Parts[sound.Part].Instrument.IsDrum && sound.Key == BassDrumKey(performance)).Select(sound => sound.At).Order()];
        double[] starts = [.. performance.Passages.Select(passage => performance.Tempo.SecondsAt(passage.At)), band.Length / 2.0 / Synth.Rate];
        for (int i = 0; i < performance.Passages.Count; i++)
        {
            Passage passage = performance.Passages[i].Passage;
            if (passage.Pumps > 0)
                Pump(band, strokes, passage.Pumps, starts[i], starts[i + 1]);
            if (passage.Rises)
                Thin(band, (int)(starts[i] * Synth.Rate), (int)(starts[i + 1] * Synth.Rate));
        }
    }

    private static int BassDrumKey(Performance performance) =>
        performance.Passages.SelectMany(passage => passage.Passage.Band?.Players ?? []).FirstOrDefault(player => player.Instrument.Name == BassDrum)?.Instrument.DrumKey ?? 0;

    private static void Pump(float[] band, double[] strokes, double depth, double from, double to)
    {
        int next = Array.FindIndex(strokes, stroke => stroke >= from - 0.01);
        double last = double.NegativeInfinity;
        double gain = 1;
        for (int i = (int)(from * Synth.Rate); i < (int)(to * Synth.Rate); i++)
        {
            double now = (double)i / Synth.Rate;
            while (next >= 0 && next < strokes.Length && strokes[next] <= now + 0.004)
                last = strokes[next++];

            double wanted = 1 - depth * Math.Exp(-Math.Pow(Math.Max(0, now - last) / Recovery, 2));
            // The way down takes a few milliseconds, or it would click.
            gain += (wanted - gain) * 0.008;
            band[2 * i] *= (float)gain;
            band[2 * i + 1] *= (float)gain;
        }
    }

    private static void Thin(float[] band, int from, int to)
    {
        for (int channel = 0; channel < 2; channel++)
        {
            double low = 0, lower = 0;
            for (int i = from; i < to; i++)
            {
                double way = (double)(i - from) / (to - from);
                double share = 1 - Math.Exp(-2 * Math.PI * 30 * Math.Pow(Thinnest / 30, way) / Synth.Rate);
                float sample = band[2 * i + channel];
                low += (sample - low) * share;
                lower += (sample - low - lower) * share;
                band[2 * i + channel] = (float)(sample - low - lower);
            }
        }
    }
}
