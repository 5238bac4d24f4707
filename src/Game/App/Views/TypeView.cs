namespace Game.App;

/// <summary>The kinds of views; each has a manager and a history of its own.</summary>
public enum TypeView
{
    SCREEN = 0,
    POPUP = 1,
    LOADINGSCREEN = 2,
    SYSTEMPOPUP = 3,
    OVERLAY = 4,
    NOTIFICATION = 5,
}
