using System.Buffers.Binary;

namespace Stage.Sound;

/// <summary>One page of an Ogg file, to be changed and written again.</summary>
internal sealed class OggPage
{
    private const byte Continued = 1, FullSegment = 255;
    private const int HeaderSize = 27, FlagsAt = 5, StreamAt = 14, NumberAt = 18, ChecksumAt = 22;

    private readonly byte[] header;

    private OggPage(ReadOnlySpan<byte> header, byte[] segments, ReadOnlyMemory<byte> body) =>
        (this.header, Segments, Body) = (header.ToArray(), segments, body);

    /// <summary>The lengths of the pieces in it; a packet ends with the first piece below 255.</summary>
    public byte[] Segments { get; private set; }

    public ReadOnlyMemory<byte> Body { get; private set; }

    public uint Stream => BinaryPrimitives.ReadUInt32LittleEndian(header.AsSpan(StreamAt));

    private bool IsContinued
    {
        get => (header[FlagsAt] & Continued) != 0;
        set => header[FlagsAt] = (byte)(value ? header[FlagsAt] | Continued : header[FlagsAt] & ~Continued);
    }

    /// <summary>The pages from the file's start up to the first bytes that are none.</summary>
    public static List<OggPage> ReadAll(ReadOnlyMemory<byte> file, out ReadOnlyMemory<byte> rest)
    {
        var pages = new List<OggPage>();
        while (file.Length >= HeaderSize && file.Span.StartsWith("OggS"u8))
        {
            var bodyAt = HeaderSize + file.Span[HeaderSize - 1];
            if (file.Length < bodyAt) break;
            var segments = file[HeaderSize..bodyAt].ToArray();
            var end = bodyAt + segments.Sum(static length => length);
            if (file.Length < end) break;
            pages.Add(new OggPage(file.Span[..HeaderSize], segments, file[bodyAt..end]));
            file = file[end..];
        }
        rest = file;
        return pages;
    }

    /// <summary>Whether a packet fills this page to its last byte and leaves its empty end to the next one.</summary>
    public bool LeavesEmptyEndTo(OggPage next) =>
        Segments is [.., FullSegment] && next is { IsContinued: true, Segments: [0, ..] } && next.Stream == Stream;

    /// <summary>Takes the last piece of such a packet out of both pages, into one of its own.</summary>
    public OggPage CutEnd(OggPage next)
    {
        var end = new OggPage(next.Segments.Length == 1 ? next.header : header, [FullSegment, 0], Body[^FullSegment..])
        {
            IsContinued = Segments.Length > 1 ? Segments[^2] == FullSegment : IsContinued,
        };
        (Segments, Body) = (Segments[..^1], Body[..^FullSegment]);
        next.Segments = next.Segments[1..];
        next.IsContinued = false;
        return end;
    }

    public void Write(Stream file, uint number)
    {
        BinaryPrimitives.WriteUInt32LittleEndian(header.AsSpan(NumberAt), number);
        header[HeaderSize - 1] = (byte)Segments.Length;
        byte[] page = [.. header, .. Segments, .. Body.Span];
        BinaryPrimitives.WriteUInt32LittleEndian(page.AsSpan(ChecksumAt), OggPages.Checksum(page));
        file.Write(page);
    }
}
