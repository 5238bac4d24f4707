using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Marks the middle of the line.</summary>
public sealed class LineCenterGamePlay : Component;
