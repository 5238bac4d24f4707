namespace Game.Charts.Onset;

/// <summary>One onset that was heard in a song. Times are in seconds.</summary>
public record NoteData(float Time, float Duration, float Power, int Confidence)
{
    public float Duration { get; set; } = Duration;

    /// <summary>The rank of the channel from which the note was merged; 0 for the main line.</summary>
    public int Priority { get; set; }

    /// <summary>MIDI note number; 0 when the channel has none.</summary>
    public int Midi { get; set; }

    public string Extra { get; init; } = "";

    public NoteChannel Channel { get; init; } = NoteChannel.Vocal;

    /// <summary>The first note at or after a time whose predecessor lies at or before it; -1 when there is none.</summary>
    public static int BinarySearchIndexAfterNoteTime(IReadOnlyList<NoteData> notes, float time)
    {
        int low = 0, high = notes.Count - 1;
        while (low <= high)
        {
            var middle = (low + high) / 2;
            if (notes[middle].Time >= time && notes[Math.Max(middle - 1, 0)].Time <= time) return middle;
            if (notes[middle].Time > time) high = middle - 1;
            else low = middle + 1;
        }
        return -1;
    }
}
