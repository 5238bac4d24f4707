namespace Songs.Scores;

/// <summary>A stretch of melody with its harmonies. Notes before 0 are its upbeat and sound in the bar before.</summary>
public sealed record Phrase(string Name, double Length, IReadOnlyList<Tone> Melody, IReadOnlyList<Harmony> Harmonies);
