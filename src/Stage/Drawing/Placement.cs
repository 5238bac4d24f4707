using System.Numerics;

namespace Stage.Drawing;

/// <summary>One of many copies of a sprite that are drawn in a single call.</summary>
/// <param name="Center">Where its middle lies.</param>
/// <param name="Scale">Its size, as a factor of the sprite's own size in units.</param>
/// <param name="Angle">Its turn in radians, counter-clockwise.</param>
/// <param name="Colour">From <see cref="Tint.Packed"/>.</param>
public readonly record struct Placement(Vector2 Center, float Scale, float Angle, uint Colour);
