namespace Game.DevTools;

/// <summary>A line that makes no call.</summary>
public sealed class ConsoleCommandException(string message) : Exception(message);
