namespace Game.Core;

/// <summary>Categories that several features share; the member's name is the category.</summary>
public enum LogCat
{
    ALL = 0,
    EngineConsole = 1,
    Network = 2,
    Logic = 3,
    Tracking = 4,
}
