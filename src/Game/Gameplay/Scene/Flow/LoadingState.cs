namespace Game.Gameplay.Scene;

public enum LoadingState
{
    Idle = 0,
    Loading = 1,
    Error = 2,
    Loaded = 3,
}
