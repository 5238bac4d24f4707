namespace Game.Gameplay.TapDriven;

/// <summary>The engines before today's.</summary>
public enum EarlierEngine
{
    /// <summary>Its notes stand where their time has them.</summary>
    Oldest,

    /// <summary>Its notes come to the height at which the player taps.</summary>
    Previous,
}
