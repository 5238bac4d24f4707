/*
 * Turns the numbered slots of dataSchema into typed records when a property is first read, and
 * keeps each result in its field. Loading goes through Try, which logs a failure and gives null,
 * so one unreadable channel leaves the others usable. A null is not kept as an answer: the next
 * read of that property tries, and warns, again.
 */
namespace Game.Charts.Onset;

// The channels of the analysis. One that cannot be read is none, and whoever needs it says so.
public sealed partial class CadrixGenerator
{
    private SongMeta? songMeta;
    private List<NovelSegmentData>? novelSegmentData;
    private List<DrumData>? drumOnset;
    private List<NoteData>? instrumentsOnset, vocalOnset, melodyOnset;
    private List<BeatData>? beatOnset;

    public SongMeta? SongMeta => songMeta ??= GetSongMeta();
    public List<NovelSegmentData>? NovelSegmentData => novelSegmentData ??= LoadNovelSegment();
    /// <summary>
    /// The first number is the slot in the analysis and the inner ones are places within an entry,
    /// so they follow the layout of the stored data and not the order of these properties.
    /// </summary>
    public List<BeatData>? BeatOnset => beatOnset ??= Load(10, onset => new BeatData(onset.Seconds(0), onset.Seconds(1), onset.Byte(2), onset.Byte(3), onset.Byte(4)) { Channel = NoteChannel.Beat });
    public List<DrumData>? DrumOnset => drumOnset ??= Load(12, onset => new DrumData(onset.Seconds(0), onset.Seconds(1), onset.Byte(2), onset.Byte(3), onset.Text(5)));
    public List<NoteData>? InstrumentsOnset => instrumentsOnset ??= LoadPitched(13, NoteChannel.Instrument);
    public List<NoteData>? MelodyOnset => melodyOnset ??= LoadPitched(14, NoteChannel.Melody);
    public List<NoteData>? VocalOnset => vocalOnset ??= LoadPitched(15, NoteChannel.Vocal);

    /// <summary>How many onsets lie in a stretch of the song.</summary>
    public static int GetNumerOfOnsetNotesInThisSegment(IReadOnlyList<NoteData> onsets, float time, float duration)
    {
        if (onsets.Count == 0) return 0;

        var first = NoteData.BinarySearchIndexAfterNoteTime(onsets, time);
        // A negative index is made good only at the edges: a stretch that begins at or before the
        // first onset counts from 0, and one that ends at or after the last counts to the end of
        // the list. With onsets at 1, 2 and 3 s, a stretch from 0 to 5 s whose searches both
        // answer negative gives 3 - 0 = 3.
        if (first < 0 && time <= onsets[0].Time) first = 0;
        var last = NoteData.BinarySearchIndexAfterNoteTime(onsets, time + duration);
        if (last < 0 && time + duration >= onsets[^1].Time) last = onsets.Count;
        return first < 0 || last < 0 ? 0 : Math.Max(last - first, 0);
    }

    private List<NoteData>? LoadPitched(int slot, NoteChannel channel) => Load(slot, onset =>
        new NoteData(onset.Seconds(0), onset.Seconds(1), onset.Byte(2), onset.Byte(3)) { Midi = onset.UShort(4), Extra = onset.Text(5), Channel = channel });

    private List<NovelSegmentData>? LoadNovelSegment()
    {
        // An unreadable melody becomes an empty list, so the segments still load, and a stored
        // count of 0 then stays 0.
        var melody = MelodyOnset ?? [];
        return Load(17, segment =>
        {
            var (time, duration, onsets) = (segment.Seconds(0), segment.Seconds(1), (int)segment.UInt(5));
            if (onsets == 0) onsets = GetNumerOfOnsetNotesInThisSegment(melody, time, duration);
            return new NovelSegmentData(time, duration, segment.Byte(2), segment.Byte(3), segment.Byte(4), onsets, segment.Float(6), segment.Float(7));
        });
    }

    private SongMeta? GetSongMeta() => Try(() => new SongMeta(dataSchema.Text(0), (int)dataSchema.UInt(1), dataSchema.Seconds(2),
        MathF.Round(dataSchema.Float(3), 3), dataSchema.Byte(4), CadrixUtil.SimpleArrayJSONParse(dataSchema.Text(5)),
        dataSchema.Text(6), SongGenre.Parse(dataSchema.Text(7)), new SongMood(dataSchema.Text(8)), dataSchema.Text(9)));

    private List<T>? Load<T>(int slot, Func<SchemaTable, T> make) => Try(() => dataSchema.List(slot, make));

    private static T? Try<T>(Func<T> read) where T : class
    {
        try
        {
            return read();
        }
        catch (Exception e)
        {
            LogV2.LogWarning(LogV2Type.NOTE_GENERATIOR_META, $"{typeof(T)} cannot be read: {e.Message}");
            return null;
        }
    }
}
