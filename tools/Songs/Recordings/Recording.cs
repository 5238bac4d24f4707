using System.Security.Cryptography;
using System.Text;
using Songs.Music;
using Songs.Scores;

namespace Songs.Recordings;

/// <summary>Turns a performance into the sound file that the game plays.</summary>
public static class Recording
{
    /// <summary>What the sampled piano takes from the key's strike until it is heard; cut off the front, so that notes sound on time.</summary>
    private const double Attack = 0.0045;

    private const double Echo = 3;
    
    /// <summary>How loud every song is, in LUFS.</summary>
    public const double Loudness = -14;

    private static float[] Record(Performance performance)
    {
        double length = performance.Tempo.SecondsAt(performance.Length);
        float[] samples = Mixer.Mix(performance, length + Echo + Attack);
        if (performance.Score.Loops)
            return Mastering.Finish(Wrap(samples, (int)(length * Synth.Rate)), Loudness - 4, 0);

        return Mastering.Finish(samples[((int)(Attack * Synth.Rate) * 2)..], Loudness, 2);
    }

    /// <summary>Records a performance into a file that remembers which notes were played.</summary>
    public static void Save(Performance performance, string path)
    {
        Score score = performance.Score;
        Vorbis.Write(Record(performance), path, 1000 + score.Number, score.Title, score.Composer, NotesOf(performance));
    }

    /// <summary>A mark of every note as the synthesiser gets it; a recording with another one is out of date.</summary>
    public static string NotesOf(Performance performance) =>
        "notes=" + Convert.ToHexString(SHA256.HashData(Synth.WriteNotes(performance.Parts, performance.Sounds, performance.Tempo.SecondsAt(performance.Length))))[..16];

    /// <summary>Whether a file is the recording of these very notes: its mark stands among the remarks at the start.</summary>
    public static bool IsOf(Performance performance, string path)
    {
        if (!File.Exists(path))
            return false;

        byte[] start = new byte[4096];
        using FileStream file = File.OpenRead(path);
        return Encoding.Latin1.GetString(start, 0, file.ReadAtLeast(start, start.Length, throwOnEndOfStream: false)).Contains(NotesOf(performance));
    }

    /// <summary>Lays the echo after a loop's end over its beginning.</summary>
    private static float[] Wrap(float[] samples, int frames)
    {
        float[] loop = samples[..(frames * 2)];
        for (int i = loop.Length; i < samples.Length; i++)
            loop[i - loop.Length] += samples[i];

        return loop;
    }
}
