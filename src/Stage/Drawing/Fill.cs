namespace Stage.Drawing;

/// <summary>How a picture appears bit by bit.</summary>
public enum FillKind
{
    /// <summary>From the left, or with <see cref="Fill.Reversed"/> from the right.</summary>
    Horizontal,

    /// <summary>From the bottom, or reversed from the top.</summary>
    Vertical,

    /// <summary>Like a clock's hand from the top, clockwise, or reversed the other way.</summary>
    Radial,
}

/// <summary>Which part of a picture shows, from 0 to 1.</summary>
public readonly record struct Fill(float Amount, FillKind Kind = FillKind.Horizontal, bool Reversed = false)
{
    /// <summary>Where a radial fill begins, in degrees clockwise from the top.</summary>
    public float StartAngle { get; init; }
}
