using Songs.Recordings;

namespace Songs.Effects;

/// <summary>Renders a short sound and sets its peak and its end.</summary>
public static class EffectMaker
{
    /// <summary>Cut off the front, so that a tap is answered at once.</summary>
    private const double Attack = 0.003;

    public static void Make(Effect effect, int number, string path)
    {
        float[] samples = Synth.Render(effect.Parts, effect.Sounds, effect.Seconds + Attack, room: 0.35, echo: 0.75)[((int)(Attack * Synth.Rate) * 2)..];
        float gain = (float)(Math.Pow(10, effect.Peak / 20) / samples.Max(Math.Abs));
        int frames = samples.Length / 2, fade = (int)(Math.Min(0.4, effect.Seconds / 2) * Synth.Rate);
        for (int i = 0; i < samples.Length; i++)
        {
            float left = Math.Min(1f, (frames - i / 2) / (float)fade);
            samples[i] *= gain * left * left;
        }

        Vorbis.Write(samples, path, 2000 + number, effect.Name, "Chordara");
    }
}
