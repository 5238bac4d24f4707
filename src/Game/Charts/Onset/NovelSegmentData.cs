namespace Game.Charts.Onset;

/// <summary>A stretch of the song that sounds new against what came before it.</summary>
public sealed record NovelSegmentData(float Time, float Duration, int Label, int Power, int MidPower, int OnSet, float Arousal, float Valence);
