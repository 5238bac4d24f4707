namespace Game.Core.Midi;

/// <summary>What a note file holds, with the notes by track.</summary>
public sealed class MidiData
{
    public string songName = "";
    public float beatsPerMinute;
    public float deltaTickPerQuarterNote;
    public int denominator;
    public float delay;
    public Dictionary<int, List<NoteData>> notesData = [];
}
