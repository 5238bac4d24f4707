using NAudio.Midi;

namespace Game.Charts;

/// <summary>A Standard MIDI File as charts need it: named tracks of events, the texts, the tempo.</summary>
public sealed class NoteFile
{
    private readonly MidiFile midi;

    /// <summary>Reads the file, or throws when its bytes make no sense.</summary>
    public NoteFile(byte[] bytes)
    {
        midi = new MidiFile(new MemoryStream(bytes, writable: false), strictChecking: false);
        if (midi.DeltaTicksPerQuarterNote <= 0)
            throw new InvalidDataException("The file counts time in frames, not in quarter notes");

        var tempos = new List<TempoEvent>();
        foreach (var track in midi.Events)
        {
            // Notes keep their ticks as int; a longer song can only come from damaged bytes.
            if (track.Count > 0 && track[^1].AbsoluteTime > int.MaxValue)
                throw new InvalidDataException("The file is longer than any song");

            foreach (var midiEvent in track)
            {
                if (midiEvent is TempoEvent tempo) tempos.Add(tempo);
                else if (midiEvent is TextEvent { MetaEventType: MetaEventType.TextEvent } text) Texts.Add(text.Text);
            }
        }

        Tempo = new TempoMap(tempos, midi.DeltaTicksPerQuarterNote);
        if (tempos.Count > 0) BeatsPerMinute = Math.Round(60_000_000.0 / tempos[^1].MicrosecondsPerQuarterNote);
    }

    public int TicksPerQuarter => midi.DeltaTicksPerQuarterNote;

    public int TrackCount => midi.Tracks;

    public TempoMap Tempo { get; }

    /// <summary>The last tempo of the file, as a whole number.</summary>
    public double BeatsPerMinute { get; } = 120;

    /// <summary>Every text event, in file order.</summary>
    public List<string> Texts { get; } = [];

    public IList<MidiEvent> Track(int index) => midi.Events[index];

    /// <summary>The track's own name; empty when it has none.</summary>
    public string NameOf(int track)
    {
        foreach (var midiEvent in midi.Events[track])
            if (midiEvent is TextEvent { MetaEventType: MetaEventType.SequenceTrackName } name) return name.Text;
        return "";
    }

    /// <summary>The last track of that name, as later tracks replace earlier ones.</summary>
    public IList<MidiEvent>? Find(string name)
    {
        for (var i = TrackCount - 1; i >= 0; i--)
            if (NameOf(i) == name) return midi.Events[i];
        return null;
    }

    /// <summary>All events of the tracks in time order; equal ticks keep the order of the tracks.</summary>
    public static IList<MidiEvent> CombineTracks(params ReadOnlySpan<IList<MidiEvent>> tracks)
    {
        if (tracks.Length == 1) return tracks[0];

        var total = 0;
        foreach (var track in tracks) total += track.Count;
        var merged = new List<MidiEvent>(total);
        var next = new int[tracks.Length];
        while (merged.Count < total)
        {
            var first = -1;
            for (var i = 0; i < tracks.Length; i++)
            {
                if (next[i] == tracks[i].Count) continue;
                if (first < 0 || tracks[i][next[i]].AbsoluteTime < tracks[first][next[first]].AbsoluteTime) first = i;
            }
            merged.Add(tracks[first][next[first]++]);
        }
        return merged;
    }

    /// <summary>Pairs the notes of a stream. Notes of one number nest: the latest to begin is the first to end.</summary>
    public static IEnumerable<(NoteEvent on, long off)> PairNotes(IList<MidiEvent> stream)
    {
        var sounding = new Stack<NoteEvent>?[128];
        foreach (var midiEvent in stream)
        {
            if (midiEvent is not NoteEvent note) continue;
            if (MidiEvent.IsNoteOn(note))
                (sounding[note.NoteNumber] ??= new()).Push(note);
            else if (!MidiEvent.IsNoteOff(note))
                continue;
            else if (sounding[note.NoteNumber] is { Count: > 0 } begun)
                yield return (begun.Pop(), note.AbsoluteTime);
            else
                throw new InvalidDataException($"Note {note.NoteNumber} ends at tick {note.AbsoluteTime} without having begun");
        }
    }
}
