using System.Numerics;

namespace Stage.Platform;

/// <summary>A turn of the mouse wheel. A positive <paramref name="Steps"/>.Y shows what lies further up.</summary>
public readonly record struct WheelEvent(Vector2 Position, Vector2 Steps, long Stamp);
