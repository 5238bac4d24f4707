namespace Songs.Scores;

/// <summary>An instrument of the sound font: its program, its place from left (0) to right (127), its share of echo.</summary>
public sealed record Instrument(string Name, int Program, int Pan, int Echo)
{
    public bool IsDrum => DrumKey > 0;

    /// <summary>The key of a drum in the percussion kit; 0 for all other instruments.</summary>
    public int DrumKey { get; init; }

    /// <summary>Seconds that a slow instrument starts early, so that it speaks on the beat.</summary>
    public double Ahead { get; init; }
}
