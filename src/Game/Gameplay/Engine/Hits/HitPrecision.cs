namespace Game.Gameplay.Engine;

/// <summary>How well a press met the line; lower is better.</summary>
public enum HitPrecision
{
    PERFECT = 0,
    GREAT = 1,
    GOOD = 2,
    COOL = 3,
    /// <summary>No hit yet; never given to one.</summary>
    NONE = 4,
}
