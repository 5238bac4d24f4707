namespace Game.Services;

/// <summary>How much the kit tells in the log.</summary>
public enum LogLevel
{
    None = 0,
    Error = 1,
    Warning = 2,
    Verbose = 3,
}
