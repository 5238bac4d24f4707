namespace Game.DevTools;

/// <summary>Which messages the list shows.</summary>
public enum LogInfoFilter
{
    VERBOSE = 0,
    INFO = 1,
    WARNING = 2,
    ERROR = 3,
    EXCEPTION = 4,
}
