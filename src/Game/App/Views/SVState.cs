namespace Game.App;

/// <summary>Where a view stands on its way in and out.</summary>
public enum SVState
{
    Idle = 0,
    Init = 1,
    BeforeShow = 2,
    Showing = 3,
    AfterShow = 4,
    Ready = 5,
    Pause = 6,
    BeforeHide = 7,
    Hiding = 8,
    AfterHide = 9,
    Hidden = 10,
}
