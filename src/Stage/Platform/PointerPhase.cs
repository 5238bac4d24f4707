namespace Stage.Platform;

/// <summary>What happened to a finger or to the mouse button.</summary>
public enum PointerPhase
{
    Down,
    Move,
    Up,

    /// <summary>The system took the finger away (the window lost its focus, a gesture began): it counts as no tap.</summary>
    Cancel,
}
