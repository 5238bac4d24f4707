namespace Stage;

/// <summary>How serious a line is. The numbers are the ones that log listeners and stored reports use.</summary>
public enum LogLevel
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}
