using System.Numerics;
using Stage.Drawing;

namespace Stage.World;

/// <summary>One particle in flight. All of it may be changed from outside while it lives.</summary>
public struct Particle
{
    /// <summary>In the world, or in the node's coordinates when the system is <see cref="Particles.IsLocal"/>.</summary>
    public Vector2 Position;

    /// <summary>Units a second, before <see cref="Particles.SpeedOverLife"/>.</summary>
    public Vector2 Velocity;

    /// <summary>Seconds that it has left.</summary>
    public float Remaining;

    public float Lifetime;

    /// <summary>Its width in units at birth, before <see cref="Particles.SizeOverLife"/>.</summary>
    public float Size;

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Angle;

    /// <summary>Degrees a second.</summary>
    public float Spin;

    /// <summary>Its colour at birth, before the colours over its life.</summary>
    public Tint Colour;

    /// <summary>Which of the system's sprites it shows.</summary>
    public int Picture;

    public readonly float Age => Lifetime - Remaining;
}
