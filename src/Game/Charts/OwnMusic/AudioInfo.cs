using Stage.Sound;

namespace Game.Charts.OwnMusic;

/// <summary>
/// The raw material of a chart, found in the sound alone: the tempo, and stretches of half a beat or more
/// that begin where the sound does not get quieter. Reading a song takes about a second: do it off the main thread.
/// </summary>
public sealed partial class AudioInfo
{
    private const int MIN_BPM_TO_GEN = 80;
    private const int MAX_BPM_TO_GEN = 200;

    private readonly BeatTracker tracker;

    public AudioInfo(string path, Clip clip) : this(path, ReadAll(clip), clip.Channels, clip.Rate) { }

    /// <param name="data">All samples frame by frame, the channels taking turns.</param>
    public AudioInfo(string path, float[] data, int channels, int frequency)
    {
        (FilePath, Name, Data, Channels, Frequency) = (path, Path.GetFileName(path), data, channels, frequency);
        tracker = new BeatTracker(data, channels, frequency);
        BPM = Fold(tracker.Beats.Length > 1 ? (int)Math.Round(tracker.BeatsPerMinute) : 120);
    }

    public string Name { get; }
    public string FilePath { get; }

    /// <summary>Beats per minute, from 80 to 200.</summary>
    public int BPM { get; }

    public int Frequency { get; }
    public int Channels { get; }

    /// <summary>Samples of one channel.</summary>
    public int Samples => Data.Length / Channels;

    public float Duration => (float)Samples / Frequency;

    /// <summary>The samples of all channels, which take turns. Every position below counts these.</summary>
    public float[] Data { get; }

    /// <summary>Half a beat in samples of one channel.</summary>
    public int StepSamples => (int)(60f / BPM * 0.5f * Frequency);

    /// <summary>Seconds at which the grid of half beats starts.</summary>
    public float TimeAppearFirstBPM { get; private set; }

    /// <summary>Seconds of the first audible sample.</summary>
    public float TimeAppearFirstBeat { get; private set; }

    public override string ToString() =>
        $"Channels: {Channels}, Samples: {Samples}, Frequency: {Frequency}, Duration: {Duration}, BPM: {BPM}, FilePath: {FilePath}";

    private static int Fold(int beatsPerMinute) =>
        beatsPerMinute > MAX_BPM_TO_GEN ? beatsPerMinute / 2 : beatsPerMinute < MIN_BPM_TO_GEN ? beatsPerMinute * 2 : beatsPerMinute;

    private static float[] ReadAll(Clip clip)
    {
        var samples = new float[clip.Frames * clip.Channels];
        clip.Read(0, samples);
        return samples;
    }
}
