namespace Songs.Scores;

/// <summary>The chord that the accompaniment plays from <paramref name="At"/> on, in quarter notes.</summary>
public readonly record struct Harmony(double At, Chord Chord);
