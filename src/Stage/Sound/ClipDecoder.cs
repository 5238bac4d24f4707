/*
 * Makes a Clip from encoded sound in one of two ways. Decode picks a decoder by the first bytes
 * and returns when the whole sound is there; Vorbis and MP3 share Collect, which gathers blocks
 * until the decoder runs dry and only then sizes the clip. Open takes the frame count from the Ogg
 * pages instead, makes the clip at full size, decodes the first seconds and leaves the rest to a
 * task; bytes that do not suit this go to Decode.
 */
using NLayer;
using NVorbis;

namespace Stage.Sound;

/// <summary>Turns the bytes of a sound file into a clip. The first bytes tell the format, never the file's name.</summary>
internal static class ClipDecoder
{
    /// <summary>
    /// BlockFrames counts frames, so a buffer holds that many times the channels: 32768 samples for
    /// stereo.
    /// </summary>
    private const int BlockFrames = 16384, SecondsAhead = 4;

    /// <summary>A clip lies in memory whole: an audio book of a few megabytes would take gigabytes there.</summary>
    private const int LongestMinutes = 30;

    public static Clip Decode(string name, Stream stream)
    {
        // Stepping back after the format check and taking the length in DecodeVorbis both need a
        // stream that can seek.
        if (!stream.CanSeek)
            stream = CopyToMemory(stream);
        Span<byte> start = stackalloc byte[4];
        // A short stream gives fewer than four bytes, so the position goes back by what was read
        // and not by four.
        var read = stream.ReadAtLeast(start, start.Length, throwOnEndOfStream: false);
        stream.Position -= read;
        if (start.SequenceEqual("RIFF"u8))
            return WaveDecoder.Decode(name, stream);
        try
        {
            if (start.SequenceEqual("OggS"u8))
                return DecodeVorbis(name, stream);
            // An MP3 starts with an ID3 tag or straight with a frame, whose first eleven bits are
            // set: FF FB passes, as FB & E0 is E0.
            if (start.StartsWith("ID3"u8) || start[0] == 0xFF && (start[1] & 0xE0) == 0xE0)
                return DecodeMp3(name, stream);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            throw new InvalidDataException($"\"{name}\" is damaged: {e.Message}", e);
        }

        throw new InvalidDataException($"\"{name}\" is neither WAV, MP3 nor Ogg Vorbis.");
    }

    public static Clip Open(string name, byte[] bytes)
    {
        // The bound on frames also keeps the cast to int below from overflowing.
        if (!OggPages.AreWhole(bytes, out var frames) || frames > int.MaxValue / 2) return Decode(name, new MemoryStream(bytes, writable: false));
        VorbisReader? reader = null;
        try
        {
            reader = new VorbisReader(new MemoryStream(OggPages.EndPacketsOnTheirPages(bytes), writable: false));
            // Comes before the clip is made, since its constructor allocates room for all frames
            // at once.
            CheckLength(name, frames, reader.SampleRate);
            var clip = new Clip(name, reader.Channels, reader.SampleRate, (int)frames);
            var block = new float[BlockFrames * clip.Channels];
            // At 44100 Hz the goal is frame 176400. Fill works in blocks and may pass the goal, so
            // the task must go on from the frame returned here.
            var at = Fill(clip, reader, block, 0, Math.Min(clip.Frames, SecondsAhead * clip.Rate));
            clip.FillAside(() =>
            {
                // The task now owns the reader and the block: the reader keeps its place in the
                // stream, so nothing else may read from it. The catch below disposes it only when
                // setting up fails.
                using (reader) Fill(clip, reader, block, at, clip.Frames);
            });
            return clip;
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            reader?.Dispose();
            throw new InvalidDataException($"\"{name}\" is damaged: {e.Message}", e);
        }
    }

    /// <returns>The frame after the last one that came.</returns>
    private static int Fill(Clip clip, VorbisReader reader, float[] block, int from, int to)
    {
        // If the decoder ends before the goal, the remaining frames keep the zeros that the clip
        // was made with.
        while (from < to && reader.ReadSamples(block, 0, block.Length) is > 0 and var count)
        {
            clip.Write(from, block.AsSpan(0, count));
            from += count / clip.Channels;
        }
        return from;
    }

    private static Clip DecodeVorbis(string name, Stream stream)
    {
        var file = new byte[stream.Length - stream.Position];
        stream.ReadExactly(file);
        using var reader = new VorbisReader(new MemoryStream(OggPages.EndPacketsOnTheirPages(file), writable: false));
        return Collect(name, reader.Channels, reader.SampleRate, buffer => reader.ReadSamples(buffer, 0, buffer.Length));
    }

    private static Clip DecodeMp3(string name, Stream stream)
    {
        // The padding is looked for before the decoder takes the stream, but cut off only at the
        // end, since Trim needs the finished clip.
        var padding = Mp3Padding.Find(stream);
        using var file = new MpegFile(stream);
        var whole = Collect(name, file.Channels, file.SampleRate, buffer => file.ReadSamples(buffer, 0, buffer.Length));
        return padding.Trim(whole);
    }

    /// <summary>Reads to the end in blocks: what a file says of its own length is not always so.</summary>
    /// <param name="read">Fills a buffer with samples and says how many there were; 0 at the end.</param>
    private static Clip Collect(string name, int channels, int rate, Func<float[], int> read)
    {
        var blocks = new List<float[]>();
        var total = 0;
        while (true)
        {
            var block = new float[BlockFrames * channels];
            var filled = 0;
            // A decoder may stop short at the edge of a packet.
            while (filled < block.Length)
            {
                // The delegate fills a buffer from its start only, so a partly filled block gets
                // its remainder by way of ReadRest.
                var count = filled == 0 ? read(block) : ReadRest(read, block, filled);
                if (count <= 0)
                    break;
                filled += count;
            }

            total += filled;
            // Checked after each block, so that an overlong file is given up before all of it is
            // in memory.
            CheckLength(name, total / channels, rate);
            blocks.Add(block);
            if (filled < block.Length)
                break;
        }

        if (total == 0)
            throw new InvalidDataException($"\"{name}\" holds no sound.");
        var clip = new Clip(name, channels, rate, total / channels);
        // Only the last block can be partly filled, so block i begins at frame i * BlockFrames.
        // For 40000 frames that is two full blocks and one with 7232; Write drops the unused tail
        // of the last.
        for (var i = 0; i < blocks.Count; i++)
            clip.Write(i * BlockFrames, blocks[i]);
        return clip;
    }

    /// <exception cref="InvalidDataException">It is too long to be a song.</exception>
    internal static void CheckLength(string name, long frames, int rate)
    {
        // Exactly 30 minutes still pass: 79380000 frames at 44100 Hz.
        if (frames > 60L * LongestMinutes * rate)
            throw new InvalidDataException($"\"{name}\" is longer than {LongestMinutes} minutes.");
    }

    private static int ReadRest(Func<float[], int> read, float[] block, int filled)
    {
        var rest = new float[block.Length - filled];
        var count = read(rest);
        // A negative count copies nothing and is handed on, and Collect takes it as the end.
        rest.AsSpan(0, Math.Max(count, 0)).CopyTo(block.AsSpan(filled));
        return count;
    }

    private static MemoryStream CopyToMemory(Stream stream)
    {
        var copy = new MemoryStream();
        stream.CopyTo(copy);
        copy.Position = 0;
        return copy;
    }
}
