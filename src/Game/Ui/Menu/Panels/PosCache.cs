namespace Game.Ui.Menu;

/// <summary>Where a panel stands: in sight, or on that side of it.</summary>
public enum PosCache
{
    LEFT = 0,
    CENTER = 1,
    RIGHT = 2,
    TOP = 3,
    BOTTOM = 4,
}
