namespace Songs.Scores;

/// <summary>The players of an accompaniment, each with a pattern that repeats under the melody.</summary>
public sealed record Band(string Name, IReadOnlyList<Player> Players);

/// <summary>One player: its instrument, the lowest key of its register, its loudness (0-127), and a pattern of one or more bars.</summary>
public sealed record Player(Instrument Instrument, int Floor, int Loudness, bool Rings, IReadOnlyList<string[]> Bars);
