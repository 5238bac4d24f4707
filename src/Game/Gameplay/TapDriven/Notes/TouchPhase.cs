namespace Game.Gameplay.TapDriven;

/// <summary>Where a finger is in its way over the screen.</summary>
public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,
    Canceled,
}
