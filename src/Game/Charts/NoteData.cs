using System.Globalization;

namespace Game.Charts;

/// <summary>
/// One note of a chart: when it sounds, where it falls and what kind of tile it makes.
/// Stored charts use the field names as JSON keys in this order, so neither may change.
/// </summary>
public sealed class NoteData
{
    /// <summary>Section and star marker: -1 none, 1 first note, 2k last note of section k, 2k+1 first note of the next.</summary>
    public int noteEvent = -1;
    public float timeKeepSong = 0.2f;
    /// <summary>The speed section in which the note starts, counted from 1.</summary>
    public int indexTrack;
    public float speedBegin = 1f;
    /// <summary>Seconds of song audio.</summary>
    public float timeAppear;
    /// <summary>Chart time: seconds after every section was divided by its speed. Tiles are placed by it.</summary>
    public float timeAppearScaleApplied;
    /// <summary>MIDI note number.</summary>
    public int nodeID;
    public float realDuration;
    /// <summary>Seconds to hold; 0 for a tile that is only tapped.</summary>
    public float duration;
    public float durationScaleApplied;
    public int velocity;
    public int laneIndex;
    public int noteOrder;
    public int mood = -1;
    /// <summary>The lane where a slide ends.</summary>
    public int laneSlider;
    /// <summary>Lane of each segment of a slide; null on every other note, as are the next two.</summary>
    public List<int>? segmentLane;
    /// <summary>Length of each segment in ticks. The engine bends segments shorter than a tile less far.</summary>
    public List<int>? segmentMidi;
    /// <summary>Length of each segment in chart time.</summary>
    public List<float>? segmentDurationScaled;
    public NoteDataType type;
    public bool isLastNote;
    public bool excludeFromRendering;
    public int midiDuration;
    public int midiTimeOn;
    public bool inCompanionPhase;
    /// <summary>The chart fixes the lane: the engine must not move the tile.</summary>
    public bool forceLanePos;
    /// <summary>Taps that a big tile takes.</summary>
    public int numberOfTap;
    public bool tutorial2_firstNote;

    /// <summary>A copy with lists of its own. It never opens a tutorial stretch, even when this note does.</summary>
    public NoteData Clone()
    {
        var copy = (NoteData)MemberwiseClone();
        copy.segmentLane = segmentLane == null ? null : [.. segmentLane];
        copy.segmentMidi = segmentMidi == null ? null : [.. segmentMidi];
        copy.segmentDurationScaled = segmentDurationScaled == null ? null : [.. segmentDurationScaled];
        copy.tutorial2_firstNote = false;
        return copy;
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"[NoteData] indexTrack: {indexTrack} noteOrder: {noteOrder} timeAppear: {timeAppear}" +
        $" timeAppearScaleApplied: {timeAppearScaleApplied} duration: {duration}" +
        $" durationScaleApplied: {durationScaleApplied} noteEvent: {noteEvent} speedBegin: {speedBegin}" +
        $" type: {type} nodeID: {nodeID} stringIndex: {laneIndex} timeKeepSong: {timeKeepSong} isLastNote: {isLastNote}");
}
