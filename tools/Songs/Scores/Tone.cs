namespace Songs.Scores;

/// <summary>One written note: where it starts and how long it lasts in quarter notes, its key number, and whether it belongs to the voice under the tune.</summary>
public readonly record struct Tone(double At, double Length, int Key, bool Accent, bool Under = false)
{
    public double End => At + Length;

    /// <summary>Struck just before the note that it adorns, and never tapped.</summary>
    public bool IsGrace { get; init; }

    /// <summary>The semitones up to the note with which this one takes turns in a trill; 0 for a plain note.</summary>
    public int Trill { get; init; }
}
