namespace Songs.Scores;

/// <summary>The chord that the accompaniment plays from <paramref name="At"/> on, in quarter notes; a bold one rubs against the melody because the work wants it so.</summary>
public readonly record struct Harmony(double At, Chord Chord, bool IsBold = false);
