using Stage.Drawing;

namespace Game.DevTools;

/// <summary>A category of the log as a file keeps it.</summary>
public sealed record LogCategory(string Name, Tint Color);
