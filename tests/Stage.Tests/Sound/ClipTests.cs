/*
 * Checks that sound files become the right samples, and that damaged, overlong or foreign data is
 * refused. Sample files are compared by where their pulses lie or by decoding them in two ways,
 * while WAV files and an awkward Ogg file are built here byte by byte. Samples reads a whole clip
 * and Loudest finds a peak's frame. Samples are interleaved, so in stereo the even ones are left
 * and the odd ones right.
 */
using Stage.Sound;

namespace Stage.Tests.Sound;

public sealed class ClipTests
{
    /// <summary>One pulse at frame 2500 on the right, two at 1000 and 4000 on the left: a decoder that shifts the music shows here.</summary>
    [Theory]
    [InlineData("pulses.mp3")]
    [InlineData("pulses.ogg")]
    public async Task DecodesEachFormatWithEverySampleInItsPlace(string file)
    {
        var bytes = await File.ReadAllBytesAsync(Path.Combine(AppContext.BaseDirectory, "Sound", "Samples", file), TestContext.Current.CancellationToken);
        Clip clip = await Clip.DecodeAsync(file, bytes, TestContext.Current.CancellationToken);
        (clip.Channels, clip.Rate, clip.Frames).ShouldBe((2, 44100, 5292));
        var samples = new float[2 * clip.Frames];
        clip.Read(0, samples);
        // Stops at frame 2500 to leave out the second pulse on the left, at 4000.
        Loudest(samples.Where((_, i) => i % 2 == 0).Take(2500)).ShouldBe(1000);
        Loudest(samples.Where((_, i) => i % 2 == 1)).ShouldBe(2500);
    }

    [Fact]
    public async Task OpensAsItDecodes()
    {
        var bytes = await File.ReadAllBytesAsync(Path.Combine(AppContext.BaseDirectory, "Sound", "Samples", "pulses.ogg"), TestContext.Current.CancellationToken);
        OggPages.AreWhole(bytes, out var frames).ShouldBeTrue();
        frames.ShouldBe(5292);
        Samples(Clip.Open("whole", bytes)).ShouldBe(Samples(Clip.Decode("whole", bytes)));

        OggPages.AreWhole(bytes.AsSpan(0, bytes.Length - 1), out _).ShouldBeFalse();
        // One flipped bit must spoil a page's checksum. This comes last because it changes the
        // array that the checks above read.
        bytes[^100] ^= 1;
        OggPages.AreWhole(bytes, out _).ShouldBeFalse();
    }

    [Fact]
    public void RefusesWhatWouldFillTheMemory()
    {
        // An hour of eight samples a second, one byte each.
        var length = 60 * 60 * 8;
        // A header of 44 bytes for one channel at 8 bits, then the silence.
        byte[] file = [.. "RIFF\0\0\0\0WAVEfmt \u0010\0\0\0\u0001\0\u0001\0\u0008\0\0\0\u0008\0\0\0\u0001\0\u0008\0data"u8, .. BitConverter.GetBytes(length), .. new byte[length]];
        Should.Throw<InvalidDataException>(() => Clip.Decode("book", file)).Message.ShouldContain("longer");
        // 9600 bytes less the header leave 9556 frames, about 20 minutes. The header still claims
        // the full hour, so the length must be judged by the bytes that are there.
        Clip.Decode("song", file.AsSpan(0, length / 3).ToArray()).Frames.ShouldBeGreaterThan(9000);
    }

    /// <summary>Every packet fills its page to the last byte, and the page after it begins with the packet's empty end.</summary>
    [Fact]
    public async Task LosesNoSoundWhereAPacketEndsWithItsPage()
    {
        var bytes = await File.ReadAllBytesAsync(Path.Combine(AppContext.BaseDirectory, "Sound", "Samples", "pulses.ogg"), TestContext.Current.CancellationToken);
        var packets = new List<byte[]>();
        // Kept across pages, since a packet may go on from one page to the next.
        var open = new List<byte>();
        foreach (var page in OggPage.ReadAll(bytes, out _))
        {
            var at = 0;
            foreach (var length in page.Segments)
            {
                open.AddRange(page.Body.Span.Slice(at, length));
                at += length;
                // A length of 255 means that the packet goes on; a smaller one, even 0, ends it.
                if (length == 255) continue;
                packets.Add([.. open]);
                open.Clear();
            }
        }

        var file = new MemoryStream();
        var (number, granule, before) = (0, 0L, 0);
        for (var i = 0; i < packets.Count; i++)
        {
            // The first three packets of a Vorbis stream are headers and carry no music.
            var isSound = i > 2;
            var (packet, block) = (packets[i], 0);
            if (isSound)
            {
                // Bytes after a packet's music are ignored.
                Array.Resize(ref packet, (packet.Length / 255 + 1) * 255);
                // Byte 28 of the first header holds both block sizes as powers of two, the short
                // one in the low four bits and the long one in the high. The packet's second bit
                // chooses: 0xB8 would give 256 or 2048.
                block = 1 << (packets[0][28] >> ((packet[0] & 2) != 0 ? 4 : 0) & 15);
            }
            var isLast = i == packets.Count - 1;
            List<byte> segments = [.. Enumerable.Repeat((byte)255, packet.Length / 255)];
            // Ends the sound packet of the page before, which filled that page with lengths of 255
            // only. Packet 3 is the first with sound, so page 4 is the first to need this.
            if (i > 3) segments.Insert(0, 0);
            // Headers and the last packet must end on their own page. A padded last packet gets a
            // length of 0 here.
            if (!isSound || isLast) segments.Add((byte)(packet.Length % 255));
            // A page tells where its last finished packet ends.
            var told = isLast ? 5292 : granule;
            using var writer = new BinaryWriter(file, System.Text.Encoding.Latin1, leaveOpen: true);
            var start = (int)file.Length;
            writer.Write("OggS\0"u8);
            // The flags are 1 for a page that continues a packet, 2 for the first page and 4 for
            // the last.
            writer.Write((byte)((i > 3 ? 1 : 0) | (i == 0 ? 2 : 0) | (isLast ? 4 : 0)));
            writer.Write(told);
            writer.Write(7);
            writer.Write(number++);
            // Holds the place of the checksum, which is reckoned with these four bytes at zero and
            // then written over them, 22 bytes into the page.
            writer.Write(0);
            writer.Write((byte)segments.Count);
            writer.Write([.. segments, .. packet]);
            writer.Flush();
            BitConverter.TryWriteBytes(file.GetBuffer().AsSpan(start + 22), OggPages.Checksum(file.GetBuffer().AsSpan(start, (int)file.Length - start)));
            // A Vorbis packet completes a quarter of the block before plus a quarter of its own:
            // (256 + 2048) / 4 = 576 frames. The first only primes the next. Counted after the
            // page is written, because this packet ends on the following page.
            if (before > 0) granule += (before + block) / 4;
            before = block;
        }

        var odd = file.ToArray();
        OggPages.AreWhole(odd, out _).ShouldBeTrue();
        var expected = Samples(Clip.Decode("whole", bytes));
        Samples(Clip.Decode("odd", odd)).ShouldBe(expected);
        Samples(Clip.Open("odd", odd)).ShouldBe(expected);
        // A file whose packets already end on their pages comes back as the same array, not as a
        // copy.
        OggPages.EndPacketsOnTheirPages(bytes).ShouldBeSameAs(bytes);
    }

    [Theory]
    [InlineData(1, 8)]
    [InlineData(1, 16)]
    [InlineData(1, 24)]
    [InlineData(1, 32)]
    [InlineData(3, 32)]
    [InlineData(3, 64)]
    public void DecodesWavOfEachKind(short kind, short bits)
    {
        // Each value fits exactly into even 8 bits, so the comparison needs no tolerance. A full 1
        // is left out, as integer samples cannot reach it.
        float[] expected = [0, 0.5f, -0.5f, -1, 0.25f, 0.75f];
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        var width = bits / 8;
        // An unknown chunk stands before the format. Its length is 3, and a padding byte follows
        // because chunks start at even places; a reader that forgets it misses the format.
        writer.Write("RIFF\0\0\0\0WAVEodd \x03\0\0\0abc\0fmt \x10\0\0\0"u8);
        writer.Write(kind);
        writer.Write((short)2);
        writer.Write(22050);
        writer.Write(22050 * 2 * width);
        writer.Write((short)(2 * width));
        writer.Write(bits);
        // A recording that was cut off claims to be longer than it is.
        writer.Write("data"u8);
        writer.Write(int.MaxValue);
        foreach (var sample in expected)
        {
            switch (kind, bits)
            {
                case (1, 8):
                    // WAV keeps 8-bit samples unsigned around 128, so 0.5 becomes 192.
                    writer.Write((byte)(128 + sample * 128));
                    break;
                case (1, 16):
                    writer.Write((short)(sample * 32768));
                    break;
                case (1, 24):
                    // The lowest three bytes, little end first: 0.5 is 0x400000 and is written as
                    // 00 00 40.
                    writer.Write(BitConverter.GetBytes((int)(sample * 8388608))[..3]);
                    break;
                case (1, 32):
                    writer.Write((int)(sample * 2147483648.0));
                    break;
                case (3, 32):
                    writer.Write(sample);
                    break;
                default:
                    writer.Write((double)sample);
                    break;
            }
        }

        Clip clip = Clip.Decode("test", file.ToArray());
        (clip.Channels, clip.Rate, clip.Frames).ShouldBe((2, 22050, 3));
        var samples = new float[6];
        clip.Read(0, samples);
        samples.ShouldBe(expected);
    }

    /// <summary>
    /// Some of these begin like a real format, so a known signature alone must not pass. The
    /// message has to name the clip.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("<html>not found</html>")]
    [InlineData("OggS and then nothing of use")]
    [InlineData("RIFF....WAVEfmt ")]
    [InlineData("ID3 but no music follows here")]
    public void WhatIsNoSoundIsSaidSo(string text) =>
        Should.Throw<InvalidDataException>(() => Clip.Decode("broken", System.Text.Encoding.Latin1.GetBytes(text))).Message.ShouldContain("broken");

    private static float[] Samples(Clip clip)
    {
        var samples = new float[clip.Frames * clip.Channels];
        clip.Read(0, samples);
        return samples;
    }

    /// <summary>
    /// Gives the place of the loudest sample; among equals the last one wins, as the tuples compare
    /// by place next.
    /// </summary>
    private static int Loudest(IEnumerable<float> samples) => samples.Select((sample, i) => (Math.Abs(sample), i)).Max().i;
}
