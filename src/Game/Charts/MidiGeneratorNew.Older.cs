/*
 * Builds a chart from merged note pairs: pitches below 12 and pitch 102 steer the mood, pitches 12
 * to 99 become tiles and the rest are dropped. ParseDataOld runs the steps in a fixed order.
 * ReadTileLength sets Context.TickPerTile first, because MakeNote and EnterMood measure with it.
 * ReadOldNotes then fills both the chart and moodMapNew, which is copied to the context.
 * GenerateGameModeOld compares direct neighbours alone, so it has to come after the sort by time.
 */
using Game.Config;
using NAudio.Midi;

namespace Game.Charts;

// The parse of note files without roles: every note is a tile, most of them on a lane drawn by lot.
public sealed partial class MidiGeneratorNew
{
    private const int ignoreNoteLow = 12;
    private const int noteSfxId = 99;
    private const int MOOD_MARKER = 102;
    /// <summary>
    /// Stretches the tile length by an eighth, so that a note slightly longer than a tile is still
    /// tapped: 48 ticks become 54, and a note of 50 stays Single.
    /// </summary>
    private const float tickTolerance = 1.125f;
    private const int DEFAULT_TICKS_PER_TILE = 86;
    /// <summary>Notes this close in seconds sound together.</summary>
    private const float TOGETHER = 0.005f;

    private (List<NoteData>, List<(float, float)>?) ParseDataOld(ConfigSongDataItem song, NoteFile file, Action<float, List<NoteData>>? onProgress)
    {
        var stream = MergeAll(file);
        LogV2.Log(LogV2Type.NOTE_GENERATIOR_META, "SongTrackClip: " + JsonMapper.Write(song.SongTrackClip));
        LogV2.Log(LogV2Type.NOTE_GENERATIOR_META, "SongTrackClipScaled: " + JsonMapper.Write(song.SongTrackClipScaled));
        var speeds = ReadTileLength(song, file);

        var chart = ReadOldNotes(stream, song, file.Tempo);
        if (chart.Count == 0) throw new InvalidDataException("The file holds no notes");
        chart[^1].isLastNote = true;
        Context.MoodMap = [.. moodMapNew.Select(entry => (entry.Key, entry.Value))];
        onProgress?.Invoke(1, chart);

        chart = [.. chart.OrderBy(note => note.timeAppear)];
        GenerateGameModeOld(chart);
        GenerateNoteEvent(chart, song);
        return (chart, speeds);
    }

    /// <summary>The tracks up to the keys' own; what lies behind them is accompaniment.</summary>
    private static IList<MidiEvent> MergeAll(NoteFile file)
    {
        if (file.TrackCount == 0) throw new ChartException("ParseOld: midiEvents null");

        var tracks = new List<IList<MidiEvent>>();
        for (var i = 0; i < file.TrackCount; i++)
        {
            tracks.Add(file.Track(i));
            // The track with this name is still merged, because it is added before the test; when
            // no name matches, all tracks are.
            if (file.NameOf(i).Contains("FL Keys", StringComparison.Ordinal)) break;
        }
        var merged = NoteFile.CombineTracks([.. tracks]);
        // With ten events or fewer in the merge, the first track is read alone.
        return merged.Count > 10 ? merged : file.Track(0);
    }

    /// <summary>The song's scroll distance doubles as its tile length in ticks, when it is small enough to be one.</summary>
    private List<(float, float)>? ReadTileLength(ConfigSongDataItem song, NoteFile file)
    {
        var ticks = song.beginDistanceBySecond;
        if (ticks > 900 || !(ticks > 0))
        {
            Context.TickPerTile = DEFAULT_TICKS_PER_TILE;
            return null;
        }

        var beats = file.BeatsPerMinute;
        // Short distances raise the beats by a whole factor: 20 ticks give 48 / 20 = 2.4, rounded
        // up to 3, so 120 beats become 360.
        if (ticks < 48) beats *= Math.Ceiling(48 / ticks);
        Context.TickPerTile = MathF.Ceiling(ticks * tickTolerance);
        return [(-1, (float)beats)];
    }

    private List<NoteData> ReadOldNotes(IList<MidiEvent> stream, ConfigSongDataItem song, TempoMap tempo)
    {
        var chart = new List<NoteData>();
        var moodTicks = new HashSet<long>();
        var moodMarkers = 0;
        foreach (var (on, off) in NoteFile.PairNotes(stream))
        {
            tempo.SecondsAt(on.AbsoluteTime, out var secondsPerTick);
            var note = MakeNote(on, off, song, tempo);
            if (note.nodeID < ignoreNoteLow)
            {
                // The lowest pitches name their mood, from 0 for mood 1 up to 11 for mood 12; a
                // second signal that ends on the same tick is logged and ignored.
                if (moodTicks.Add(off)) EnterMood(note.nodeID + 1, note.timeAppearScaleApplied, secondsPerTick);
                else LogV2.LogError("notegenerator", "duplicate signal moodchange");
                continue;
            }
            if (note.nodeID > noteSfxId)
            {
                if (note.nodeID == MOOD_MARKER) EnterMood(++moodMarkers, note.timeAppearScaleApplied, secondsPerTick);
                continue;
            }

            var previous = chart.Count > 0 ? chart[^1] : null;
            note.type = note.duration <= 0 ? NoteDataType.Single : note.nodeID == noteSfxId ? NoteDataType.Multi_Sfx : NoteDataType.Multi;
            // Pitches from NOTE_MAIN up run from the highest lane downwards; lower ones get a
            // drawn lane, which depends on the last note kept.
            note.laneIndex = note.nodeID >= NOTE_MAIN ? LANES - 1 - (note.nodeID - NOTE_MAIN) : DrawLane(random, previous);
            note.forceLanePos = true;
            note.noteOrder = chart.Count;
            note.tutorial2_firstNote = previous == null;
            // A second note at the same moment on the same lane is dropped; since it is not added,
            // the next note takes over its noteOrder.
            if (previous != null && previous.laneIndex == note.laneIndex && (About(previous.timeAppear, note.timeAppear)
                || About(previous.timeAppearScaleApplied, note.timeAppearScaleApplied))) continue;
            chart.Add(note);
        }
        return chart;
    }

    /// <summary>Any lane but the one before and its opposite, so that the hands change.</summary>
    internal static int DrawLane(Random random, NoteData? previous) =>
        previous == null ? random.Next(LANES) : Wrap(previous.laneIndex + 1 + 2 * random.Next(2));

    /// <summary>
    /// The tolerance grows with the times, to about 0.0001 s at 100 s; the tiny floor lets two
    /// zeros count as equal, which the strict comparison would otherwise refuse.
    /// </summary>
    private static bool About(float a, float b) =>
        Math.Abs(a - b) < Math.Max(0.000001f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);

    /// <summary>Makes dual tiles of notes that sound together.</summary>
    private static void GenerateGameModeOld(List<NoteData> chart)
    {
        for (var i = 1; i < chart.Count; i++) CheckCombie2Notes(chart[i - 1], chart[i]);

        chart[0].noteOrder = 0;
        if (chart.Count > 1 && chart[0].type is NoteDataType.Dual_Single or NoteDataType.Dual_Multi or NoteDataType.Dual_Multi_Sfx)
            chart[1].noteOrder = 0;
    }

    private static void CheckCombie2Notes(NoteData a, NoteData b)
    {
        var sfx = a.nodeID >= noteSfxId;
        if (sfx != b.nodeID >= noteSfxId) return;

        if (Math.Abs(a.timeAppear - b.timeAppear) <= TOGETHER)
        {
            // One short note makes both short: a Single beside a Multi gives two Dual_Single.
            var held = a.type != NoteDataType.Single && b.type != NoteDataType.Single;
            a.type = b.type = !held ? NoteDataType.Dual_Single : sfx ? NoteDataType.Dual_Multi_Sfx : NoteDataType.Dual_Multi;
        }
        else if (sfx && a.type == NoteDataType.Single)
        {
            a.type = b.type = NoteDataType.Dual_Single;
        }
    }
}
