using Stage.Sound;

namespace Game.Gameplay.Scene;

/// <summary>The beat that the player taps along with: a bell and two soft ticks, like a slow waltz.</summary>
/// <remarks>Made here rather than recorded, so that every beat begins on its very sample.</remarks>
public static class SyncBeat
{
    /// <summary>Seconds of one round, and of the bell in it.</summary>
    public const float Length = 1.4f, BellAt = 0.3f;

    private const int Rate = 48000;

    private static Clip? clip;

    public static Clip Clip => clip ??= Make();

    private static Clip Make()
    {
        var frames = (int)MathF.Round(Length * Rate);
        var samples = new float[frames];
        Strike(samples, BellAt, 0.5f, 0.28f, (1046.5f, 1), (2093, 0.5f), (2637, 0.25f), (4186, 0.12f));
        Strike(samples, BellAt + Length / 3, 0.14f, 0.03f, (784, 1), (1568, 0.4f));
        Strike(samples, BellAt + 2 * Length / 3, 0.14f, 0.03f, (784, 1), (1568, 0.4f));
        var made = new Clip("sync beat", 1, Rate, frames);
        made.Write(0, samples);
        return made;
    }

    /// <param name="fade">Seconds after which a third of it is left.</param>
    private static void Strike(float[] samples, float at, float volume, float fade, params ReadOnlySpan<(float Pitch, float Share)> tones)
    {
        var start = (int)MathF.Round(at * Rate);
        for (var i = 0; i < 5 * fade * Rate; i++)
        {
            var time = (float)i / Rate;
            // Half a millisecond to its full volume: sharp to the ear, and without a crack.
            var loud = volume * Math.Min(1, time * 2000) * MathF.Exp(-time / fade);
            var wave = 0f;
            foreach (var (pitch, share) in tones) wave += share * MathF.Sin(MathF.Tau * pitch * time);
            // What rings on past the end is heard in the next round.
            samples[(start + i) % samples.Length] += loud * wave / 1.5f;
        }
    }
}
