namespace Game.Core;

/// <summary>The way in which a text changes its colour.</summary>
public enum GradientType
{
    /// <summary>From the bottom up.</summary>
    Vertical = 0,

    /// <summary>From left to right.</summary>
    Horizontal = 1,
}
