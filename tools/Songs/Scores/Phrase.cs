namespace Songs.Scores;

/// <summary>A stretch of melody with its harmonies; with the pedal down, its notes ring until the harmony changes. Notes before 0 are its upbeat and sound in the bar before.</summary>
public sealed record Phrase(string Name, double Length, IReadOnlyList<Tone> Melody, IReadOnlyList<Harmony> Harmonies, bool Pedal);
