namespace Game.Core.Midi;

/// <summary>A note as it stands in a note file. The notes that are played are those of the charts.</summary>
public sealed class NoteData
{
    /// <summary>Seconds from the start.</summary>
    public float timeAppear;

    /// <summary>The key, 60 for the middle C.</summary>
    public int nodeID;

    public float duration;
    public int durationInTick;
    public int tickAppear;
    public float volume;
}
