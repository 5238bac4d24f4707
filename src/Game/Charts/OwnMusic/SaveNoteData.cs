namespace Game.Charts.OwnMusic;

/// <summary>The chart of one audio file, as it is kept.</summary>
public sealed class SaveNoteData
{
    public int bpm = 60;
    /// <summary>Seconds.</summary>
    public float duration;
    public List<NoteData> data = [];
}
