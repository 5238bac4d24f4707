using System.Buffers.Binary;

namespace Stage.Sound;

/// <summary>
/// The silence that an MP3 encoder had to put around a sound, as its first frame tells. Left in, the music would start some
/// 25 milliseconds late against its notes.
/// </summary>
/// <param name="Start">Frames before the sound.</param>
/// <param name="End">Frames after it.</param>
internal readonly record struct Mp3Padding(int Start, int End)
{
    /// <summary>What every decoder adds before and takes from behind.</summary>
    private const int DecoderDelay = 529;

    /// <summary>Looks into the first frame and leaves the stream where it was. A file that says nothing has no padding.</summary>
    public static Mp3Padding Find(Stream stream)
    {
        var start = stream.Position;
        Span<byte> tag = stackalloc byte[10];
        if (stream.ReadAtLeast(tag, tag.Length, throwOnEndOfStream: false) == tag.Length && tag.StartsWith("ID3"u8))
        {
            // Seven bits a byte, so that no length looks like the start of a frame.
            var length = tag[6] << 21 | tag[7] << 14 | tag[8] << 7 | tag[9];
            stream.Position = start + tag.Length + length;
        }
        else
        {
            stream.Position = start;
        }

        Span<byte> frame = stackalloc byte[256];
        frame = frame[..stream.ReadAtLeast(frame, frame.Length, throwOnEndOfStream: false)];
        stream.Position = start;
        return Read(frame);
    }

    public Clip Trim(Clip clip)
    {
        var frames = clip.Frames - Start - End;
        if (this == default || frames <= 0)
            return clip;
        var samples = new float[frames * clip.Channels];
        clip.Read(Start, samples);
        var trimmed = new Clip(clip.Name, clip.Channels, clip.Rate, frames);
        trimmed.Write(0, samples);
        return trimmed;
    }

    private static Mp3Padding Read(ReadOnlySpan<byte> frame)
    {
        if (frame.Length < 256 || frame[0] != 0xFF)
            return default;
        var isFirstVersion = (frame[1] & 0x08) != 0;
        var isMono = frame[3] >> 6 == 3;
        var info = 4 + (isFirstVersion, isMono) switch
        {
            (true, false) => 32,
            (false, true) => 9,
            _ => 17,
        };
        if (!frame.Slice(info, 4).SequenceEqual("Info"u8) && !frame.Slice(info, 4).SequenceEqual("Xing"u8))
            return default;

        // Four flags say which of these stand before the encoder's own part: frames, bytes, a table and the quality.
        var flags = BinaryPrimitives.ReadUInt32BigEndian(frame[(info + 4)..]);
        var encoder = info + 8 + ((flags & 1) != 0 ? 4 : 0) + ((flags & 2) != 0 ? 4 : 0) + ((flags & 4) != 0 ? 100 : 0) + ((flags & 8) != 0 ? 4 : 0);
        var delays = frame.Slice(encoder + 21, 3);
        var before = delays[0] << 4 | delays[1] >> 4;
        var after = (delays[1] & 0x0F) << 8 | delays[2];
        return before + after == 0 ? default : new Mp3Padding(before + DecoderDelay, Math.Max(0, after - DecoderDelay));
    }
}
