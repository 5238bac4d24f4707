namespace Songs.Scores;

/// <summary>A part of the song with a speed, a mood and a pace of its own; a star waits at its end.</summary>
public sealed record Section(double Speed, int Mood, double Pace, Shapes Shapes, IReadOnlyList<Passage> Passages);

/// <summary>
/// How the tiles of a section look: the seconds that a short one lasts, which set how fast the lanes scroll, and the bars
/// that hold at most one double, slide, big tile or held second voice; 0 for none of them.
/// </summary>
public sealed record Shapes(double Tile, double Doubles, double Slides, double Bigs, double Voices);
