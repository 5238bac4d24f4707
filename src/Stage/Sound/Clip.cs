namespace Stage.Sound;

/// <summary>A piece of decoded sound, kept whole in memory so that any sample can be played at once.</summary>
public sealed class Clip
{
    // One row a channel: playing reads runs of a single channel.
    private readonly float[][] rows;
    private Task? filling;

    public Clip(string name, int channels, int rate, int frames)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(channels, 1);
        ArgumentOutOfRangeException.ThrowIfLessThan(rate, 1);
        ArgumentOutOfRangeException.ThrowIfNegative(frames);
        Name = name;
        Rate = rate;
        Frames = frames;
        rows = new float[channels][];
        for (var channel = 0; channel < channels; channel++)
            rows[channel] = new float[frames];
    }

    public string Name { get; set; }

    public int Channels => rows.Length;

    /// <summary>Frames a second. A frame is one sample of every channel.</summary>
    public int Rate { get; }

    public int Frames { get; }

    /// <summary>Length in seconds.</summary>
    public double Length => (double)Frames / Rate;

    /// <summary>Copies out samples from a frame on, the channels taking turns. What lies past the end is silent.</summary>
    public void Read(int frame, Span<float> samples)
    {
        filling?.Wait();
        samples.Clear();
        var count = Math.Min(samples.Length / Channels, Frames - frame);
        for (var channel = 0; channel < Channels; channel++)
        {
            var row = rows[channel];
            for (var i = 0; i < count; i++)
                samples[i * Channels + channel] = row[frame + i];
        }
    }

    /// <summary>Puts in samples from a frame on, the channels taking turns. What would lie past the end is left out.</summary>
    public void Write(int frame, ReadOnlySpan<float> samples)
    {
        var count = Math.Min(samples.Length / Channels, Frames - frame);
        for (var channel = 0; channel < Channels; channel++)
        {
            var row = rows[channel];
            for (var i = 0; i < count; i++)
                row[frame + i] = samples[i * Channels + channel];
        }
    }

    /// <summary>Decodes WAV, MP3 or Ogg Vorbis, whichever the bytes are.</summary>
    /// <exception cref="InvalidDataException">The bytes are none of these, or damaged.</exception>
    public static Clip Decode(string name, Stream stream) => ClipDecoder.Decode(name, stream);

    /// <inheritdoc cref="Decode(string, Stream)"/>
    public static Clip Decode(string name, byte[] bytes) => ClipDecoder.Decode(name, new MemoryStream(bytes, writable: false));

    /// <summary>
    /// As <see cref="Decode(string, byte[])"/>, but a whole and sound Ogg Vorbis file is there to be played once its first seconds are
    /// decoded. The rest follows many times as fast as it can be heard; a part that is played before it came is silent.
    /// </summary>
    public static Clip Open(string name, byte[] bytes) => ClipDecoder.Open(name, bytes);

    /// <summary>Decodes on a worker thread, since a song takes a noticeable part of a second.</summary>
    public static Task<Clip> DecodeAsync(string name, byte[] bytes, CancellationToken cancel = default) =>
        Task.Run(() => Decode(name, bytes), cancel);

    /// <summary>Takes the rest of the sound from <paramref name="work"/>, aside. Whoever reads samples waits for it; playing does not.</summary>
    internal void FillAside(Action work) => filling = Task.Run(work);

    internal ReadOnlySpan<float> Row(int channel) => rows[channel];
}
