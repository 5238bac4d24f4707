using System.Numerics;

namespace Game.App;

/// <summary>The anchors that a view was made with.</summary>
public readonly record struct SVRect(Vector2 anchorMin, Vector2 anchorMax);
