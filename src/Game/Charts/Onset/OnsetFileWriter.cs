/*
 * Turns the properties set at creation into the bytes of one file. Write calls Analysis for a
 * FlatBuffers table, packs that with gzip, enciphers it with the token and puts the frame around
 * it. Analysis writes texts and lists first, then the root table that points to them. Slot numbers
 * and value widths are the format itself, so a change here needs the same change wherever the
 * table is read.
 */
using System.IO.Compression;
using System.Text;
using Google.FlatBuffers;

namespace Game.Charts.Onset;

/// <summary>Writes onset-analysis files, for the tools that make songs.</summary>
public sealed class OnsetFileWriter
{
    public string ClearHeader { get; init; } = "onsets 1";
    public int Bpm { get; init; } = 120;
    /// <summary>Seconds.</summary>
    public float Duration { get; init; }
    public string PowerFreq { get; init; } = "[]";
    public string Genre { get; init; } = "";
    public string Mood { get; init; } = "";
    public List<BeatData> Beats { get; init; } = [];
    public List<NoteData> Drums { get; init; } = [];
    public List<NoteData> Instruments { get; init; } = [];
    public List<NoteData> Melody { get; init; } = [];
    public List<NoteData> Vocals { get; init; } = [];
    public List<NovelSegmentData> Segments { get; init; } = [];

    public byte[] Write(string token)
    {
        using var packed = new MemoryStream();
        // The gzip stream must be closed before ToArray, as it writes its last bytes only then;
        // ToArray still works on the memory stream it closes.
        using (var gzip = new GZipStream(packed, CompressionLevel.SmallestSize)) gzip.Write(Analysis());
        return
        [
            (byte)CadrixGenerator.META_VALID_FIRST_CHAR, .. Encoding.ASCII.GetBytes(ClearHeader), (byte)CadrixGenerator.META_VALID_END_CHAR,
            .. CadrixDecrypt.Encrypt(packed.ToArray(), token), .. new byte[CadrixGenerator.META_FOOTER_LENGTH],
        ];
    }

    private byte[] Analysis()
    {
        var builder = new FlatBufferBuilder(4096);
        // Everything that a table refers to must be written before the table.
        (int slot, int at)[] references =
        [
            (5, builder.CreateString(PowerFreq).Value),
            (7, builder.CreateString(Genre).Value),
            (8, builder.CreateString(Mood).Value),
            (10, List(builder, Beats, onset => Onset(builder, onset, () => builder.AddByte(4, (byte)onset.Label, 0)))),
            (12, List(builder, Drums, onset => Onset(builder, onset))),
            (13, List(builder, Instruments, onset => Pitched(builder, onset))),
            (14, List(builder, Melody, onset => Pitched(builder, onset))),
            (15, List(builder, Vocals, onset => Pitched(builder, onset))),
            (17, List(builder, Segments, segment => Segment(builder, segment))),
        ];

        // Slots run from 0 to 17. Those not added, and numbers equal to their default 0, take no
        // value in the table and count as absent.
        builder.StartTable(18);
        builder.AddUint(1, (uint)Bpm, 0);
        builder.AddUint(2, Milliseconds(Duration), 0);
        foreach (var (slot, at) in references) builder.AddOffset(slot, at, 0);
        builder.Finish(builder.EndTable());
        return builder.SizedByteArray();
    }

    /// <summary>
    /// Writes the items before the vector starts, because the builder allows no nesting. It fills
    /// from the back, so the offsets go in last to first to be read in order.
    /// </summary>
    private static int List<T>(FlatBufferBuilder builder, List<T> items, Func<T, int> write)
    {
        var offsets = items.ConvertAll(item => write(item));
        builder.StartVector(sizeof(int), offsets.Count, sizeof(int));
        for (var i = offsets.Count - 1; i >= 0; i--) builder.AddOffset(offsets[i]);
        return builder.EndVector().Value;
    }

    private static int Pitched(FlatBufferBuilder builder, NoteData onset) => Onset(builder, onset, () => builder.AddUshort(4, (ushort)onset.Midi, 0));

    /// <summary>
    /// Slot 4 depends on the channel: a label byte for beats, a 16-bit MIDI number for pitched
    /// notes, nothing for drums. The text is created before StartTable for the same no-nesting
    /// rule.
    /// </summary>
    private static int Onset(FlatBufferBuilder builder, NoteData onset, Action? addSlot4 = null)
    {
        var extra = builder.CreateString(onset.Extra).Value;
        builder.StartTable(6);
        builder.AddUint(0, Milliseconds(onset.Time), 0);
        builder.AddUint(1, Milliseconds(onset.Duration), 0);
        // The cast drops the fraction: a power of 87.6 is stored as 87.
        builder.AddByte(2, (byte)onset.Power, 0);
        builder.AddByte(3, (byte)onset.Confidence, 0);
        addSlot4?.Invoke();
        builder.AddOffset(5, extra, 0);
        return builder.EndTable();
    }

    private static int Segment(FlatBufferBuilder builder, NovelSegmentData segment)
    {
        builder.StartTable(8);
        builder.AddUint(0, Milliseconds(segment.Time), 0);
        builder.AddUint(1, Milliseconds(segment.Duration), 0);
        builder.AddByte(2, (byte)segment.Label, 0);
        builder.AddByte(3, (byte)segment.Power, 0);
        builder.AddByte(4, (byte)segment.MidPower, 0);
        builder.AddUint(5, (uint)segment.OnSet, 0);
        builder.AddFloat(6, segment.Arousal, 0);
        builder.AddFloat(7, segment.Valence, 0);
        return builder.EndTable();
    }

    /// <summary>
    /// Rounds to the nearest millisecond, so 1.2346 seconds become 1235. Times must not be
    /// negative, as the result is unsigned.
    /// </summary>
    private static uint Milliseconds(float seconds) => (uint)MathF.Round(seconds * 1000);
}
