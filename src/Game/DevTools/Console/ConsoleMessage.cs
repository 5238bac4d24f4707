using Stage.Drawing;

namespace Game.DevTools;

/// <summary>A line of the console.</summary>
/// <param name="displayColor">None for that of its type.</param>
public sealed record ConsoleMessage(string message, ConsoleMessageType messageType, Tint? displayColor);
