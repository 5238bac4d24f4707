namespace Songs.Scores;

/// <summary>One line of the running order: a phrase, who accompanies it, and how it is played.</summary>
public sealed record Passage(Phrase Phrase, Band? Band, Instrument Lead)
{
    public double LoudFrom { get; init; } = 70;
    public double LoudTo { get; init; } = 70;

    /// <summary>Semitones by which melody and band move into another key.</summary>
    public int Shift { get; init; }

    /// <summary>Semitones by which the melody alone moves.</summary>
    public int Octave { get; init; }

    public int? Double { get; init; }

    /// <summary>A second instrument that plays the melody too, and its loudness.</summary>
    public Instrument? Also { get; init; }
    public int AlsoLoudness { get; init; } = 46;

    public bool Silent { get; init; }

    /// <summary>The shortest time between two tiles here, in quarters, where it is not the section's own.</summary>
    public double? Pace { get; init; }
    public double Tempo { get; init; } = 1;

    /// <summary>The share of its tempo that is left at the end of its last two bars.</summary>
    public double Slows { get; init; } = 1;

    /// <summary>How deep the band ducks under each stroke of the bass drum, from 0 to 1.</summary>
    public double Pumps { get; init; }

    /// <summary>The band thins out from below toward the end of the passage, as before a drop.</summary>
    public bool Rises { get; init; }
}
