namespace Game.DevTools;

/// <summary>A line in brackets within another one, which gets its result in its place.</summary>
public sealed record ConsoleCommandWrapper(string command);
