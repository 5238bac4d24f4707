namespace Game.DevTools;

/// <summary>The levels of <see cref="GMLogger"/>.</summary>
public enum LogType
{
    Debug = 0,
    Info = 1,
    Warn = 2,
    Error = 3,
    Fatal = 4,
}
