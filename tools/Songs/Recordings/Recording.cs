using Songs.Music;
using Songs.Scores;

namespace Songs.Recordings;

/// <summary>Turns a performance into the sound file that the game plays.</summary>
public static class Recording
{
    /// <summary>What the sampled piano takes from the key's strike until it is heard; cut off the front, so that notes sound on time.</summary>
    private const double Attack = 0.0045;

    private const double Echo = 3;
    private const double Loudness = -14;

    public static float[] Record(Performance performance)
    {
        double length = performance.Tempo.SecondsAt(performance.Length);
        float[] samples = Mixer.Mix(performance, length + Echo + Attack);
        samples = samples[((int)(Attack * Synth.Rate) * 2)..];
        if (performance.Score.Loops)
            return Mastering.Finish(Wrap(samples, (int)(length * Synth.Rate)), Loudness - 4, 0);

        return Mastering.Finish(samples, Loudness, 2);
    }

    public static void Save(Score score, float[] samples, string path) =>
        Vorbis.Write(samples, path, 1000 + score.Number, score.Title, score.Composer);

    /// <summary>Lays the echo after a loop's end over its beginning.</summary>
    private static float[] Wrap(float[] samples, int frames)
    {
        float[] loop = samples[..(frames * 2)];
        for (int i = loop.Length; i < samples.Length; i++)
            loop[i - loop.Length] += samples[i];

        return loop;
    }
}
