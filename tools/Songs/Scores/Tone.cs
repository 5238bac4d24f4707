namespace Songs.Scores;

/// <summary>One written note: where it starts and how long it lasts in quarter notes, and its key number.</summary>
public readonly record struct Tone(double At, double Length, int Key, bool Accent)
{
    public double End => At + Length;
}
