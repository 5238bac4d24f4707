using Game.Config;
using NAudio.Midi;

namespace Game.Charts;

// The parse of note files whose tracks have roles: main, support, motif_main, relation.
public sealed partial class MidiGeneratorNew
{
    /// <summary>Keeps a tile that is exact in the file from growing a tick through rounding.</summary>
    private const double TICK_NOISE = 0.001;

    private (List<NoteData>, List<(float, float)>?) ParseDataME(ConfigSongDataItem song, NoteFile file, Action<float, List<NoteData>>? onProgress)
    {
        var main = file.Find(TRACK_MAIN)!;
        var stream = file.Find(TRACK_SUPPORT) is { Count: > 0 } support ? NoteFile.CombineTracks(main, support) : main;
        if (stream.Count == 0) throw new ChartException("ParseME: midiEvents null");

        Context.TickPerTile = (float)Math.Ceiling(song.noteTimeUnit / 1000.0 / file.Tempo[0].secondsPerTick - TICK_NOISE);
        if (options.MoodChange && file.Find(TRACK_RELATION) is { } relation) ReadMoods(relation, stream, song, file.Tempo);
        Context.MoodMap = [.. moodMapNew.Select(entry => (entry.Key, entry.Value))];

        var chart = ReadNotes(stream, song, file);
        CutToWindow(chart, song);
        if (chart.Count == 0) throw new InvalidDataException("The file holds no notes between the song's start and end");
        chart[^1].isLastNote = true;
        onProgress?.Invoke(1, chart);

        chart = GenerateGameModeME([.. chart.OrderBy(note => note.midiTimeOn)]);
        GenerateNoteEvent(chart, song);
        return (chart, options.TempoFollow ? CameraSpeeds(file.Tempo) : null);
    }

    private void ReadMoods(IList<MidiEvent> relation, IList<MidiEvent> stream, ConfigSongDataItem song, TempoMap tempo)
    {
        var firstNote = stream.FirstOrDefault(MidiEvent.IsNoteOn);
        var used = new HashSet<long>();
        var previous = -1;
        foreach (var midiEvent in relation)
        {
            if (!MidiEvent.IsNoteOn(midiEvent) || midiEvent is not NoteEvent { NoteNumber: <= NOTE_ENERGY } signal) continue;

            var mood = signal.Velocity switch { <= 30 => 0, <= 59 => 1, <= 79 => 2, <= 99 => 3, _ => 4 };
            if (mood == previous) continue;
            previous = mood;

            // The song opens in its own mood: signals up to the first note only say which.
            var tick = signal.AbsoluteTime;
            if (tick < 1 || (firstNote != null && firstNote.AbsoluteTime >= tick)) continue;
            if (used.Add(tick)) EnterMood(mood, GetNoteTimeScaled(tempo.SecondsAt(tick, out var secondsPerTick), song), secondsPerTick);
            else LogV2.LogError("notegenerator", "duplicate signal moodchange");
        }
    }

    /// <summary>A mood shows half a tile before its moment, when the tile's lower edge is on the line.</summary>
    private void EnterMood(int mood, float chartTime, double secondsPerTick) =>
        moodMapNew[(float)(chartTime - 0.5 * Context.TickPerTile * secondsPerTick)] = mood;

    /// <summary>At each tempo, the camera speed that moves one tile length in one tile's time.</summary>
    private List<(float, float)> CameraSpeeds(TempoMap tempo)
    {
        var speeds = new List<(float time, float speed)>();
        for (var i = 0; i < tempo.Count; i++)
        {
            var speed = (float)(SIZE_Y_TILE / (Context.TickPerTile * tempo[i].secondsPerTick));
            if (speeds.Count == 0 || Math.Abs(speed - speeds[^1].speed) > 0.0001f) speeds.Add(((float)tempo[i].seconds, speed));
        }
        return speeds;
    }

    private List<NoteData> ReadNotes(IList<MidiEvent> stream, ConfigSongDataItem song, NoteFile file)
    {
        var motif = new HashSet<long>();
        foreach (var midiEvent in file.Find(TRACK_MOTIF) ?? [])
            if (MidiEvent.IsNoteOn(midiEvent)) motif.Add(midiEvent.AbsoluteTime);

        var chart = new List<NoteData>(stream.Count / 2);
        foreach (var (on, off) in NoteFile.PairNotes(stream))
        {
            var note = MakeNote(on, off, song, file.Tempo);
            note.velocity = on.Velocity;
            note.type = note.duration > 0 ? NoteDataType.Multi : NoteDataType.Single;
            note.laneIndex = Wrap(on.NoteNumber - (on.NoteNumber < NOTE_MAIN ? NOTE_SUPPORT : NOTE_MAIN));
            note.laneSlider = -1;
            note.forceLanePos = options.ForceLanes || (options.Intensity && motif.Contains(on.AbsoluteTime));
            note.noteOrder = chart.Count;
            chart.Add(note);
        }
        return chart;
    }

    /// <summary>What both parses read alike: pitch, times, length and section.</summary>
    private NoteData MakeNote(NoteEvent on, long off, ConfigSongDataItem song, TempoMap tempo)
    {
        var time = tempo.SecondsAt(on.AbsoluteTime, out var secondsPerTick);
        var note = new NoteData
        {
            nodeID = on.NoteNumber,
            midiTimeOn = (int)on.AbsoluteTime,
            midiDuration = (int)(off - on.AbsoluteTime),
            timeAppear = (float)time,
            timeAppearScaleApplied = GetNoteTimeScaled(time, song),
        };
        note.realDuration = (float)(secondsPerTick * note.midiDuration);
        if (note.midiDuration > Context.TickPerTile) note.duration = note.realDuration;
        PlaceInSection(note, song);
        return note;
    }

    /// <summary>A song that plays in part opens with a copy of its first note at the very start. Without an end it plays to its last note.</summary>
    private static void CutToWindow(List<NoteData> chart, ConfigSongDataItem song)
    {
        if (!song.IsHaveStartEndTime()) return;

        LogV2.Log("notegenerator", $"filter notes startTime end Time NEW {song.startTime} {song.endTime}");
        chart.RemoveAll(note => note.timeAppear < song.startTime || (song.endTime != 0 && note.timeAppear > song.endTime));
        if (chart.Count == 0) return;

        var opening = chart[0].Clone();
        opening.timeAppear = opening.timeAppearScaleApplied = song.startTime;
        chart.Insert(0, opening);
    }
}
