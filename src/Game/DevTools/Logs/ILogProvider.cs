namespace Game.DevTools;

/// <summary>Gets every line of <see cref="GMLogger"/>.</summary>
public interface ILogProvider
{
    void Log(LogType type, object? sender, string? group, string message, string meta, string callStack);
}
