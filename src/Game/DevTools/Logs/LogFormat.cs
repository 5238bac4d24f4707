namespace Game.DevTools;

/// <summary>What stands before each line.</summary>
[Flags]
public enum LogFormat
{
    None = 0,
    Sender = 1,
    DateTime = 2,
    Type = 4,
}
