using System.Numerics;
using Stage.Nodes;

namespace Stage.Pointers;

/// <summary>Someone who knows what lies under a finger: the world, a canvas of the interface.</summary>
public interface ITouchLayer
{
    /// <summary>Layers of a higher depth are asked first. Use the depth that the same things are drawn at.</summary>
    float Depth { get; }

    /// <summary>The topmost thing at a point of the screen, or null to let the press fall through to the next layer.</summary>
    /// <param name="point">The point in the layer's own coordinates.</param>
    Component? Find(Vector2 screen, out Vector2 point);
}
