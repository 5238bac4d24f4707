namespace Game.Charts.Onset;

/// <summary>The instrument in which an onset was heard.</summary>
public enum NoteChannel
{
    Vocal = 0,
    Melody = 1,
    Drum = 2,
    Instrument = 3,
    Peak = 4,
    Beat = 5,
}
