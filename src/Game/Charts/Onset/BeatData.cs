namespace Game.Charts.Onset;

/// <summary>A beat of the song.</summary>
public sealed record BeatData(float Time, float Duration, float Power, int Confidence, int Label)
    : NoteData(Time, Duration, Power, Confidence);
