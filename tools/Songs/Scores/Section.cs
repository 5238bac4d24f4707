namespace Songs.Scores;

/// <summary>A part of the song with a speed, a mood and a pace of its own; a star waits at its end.</summary>
public sealed record Section(double Speed, int Mood, double Pace, IReadOnlyList<Passage> Passages);
