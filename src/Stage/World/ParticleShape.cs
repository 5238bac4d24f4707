using System.Numerics;

namespace Stage.World;

/// <summary>The kinds of places where particles start.</summary>
public enum ParticleShapeKind
{
    /// <summary>All start at the node and fly apart within <see cref="ParticleShape.Spread"/>.</summary>
    Point,

    /// <summary>They start anywhere in a circle and fly away from its middle.</summary>
    Circle,

    /// <summary>They start on the rim of a circle and fly away from its middle.</summary>
    Ring,

    /// <summary>They start anywhere in a rectangle and fly along <see cref="ParticleShape.Direction"/>.</summary>
    Box,
}

/// <summary>Where particles start and which way they fly.</summary>
public readonly record struct ParticleShape(ParticleShapeKind Kind)
{
    public static ParticleShape Point => new(ParticleShapeKind.Point);

    public static ParticleShape Circle(float radius) => new(ParticleShapeKind.Circle) { Radius = radius };

    public static ParticleShape Ring(float radius) => new(ParticleShapeKind.Ring) { Radius = radius };

    public static ParticleShape Box(float width, float height) => new(ParticleShapeKind.Box) { Size = new Vector2(width, height), Spread = 0 };

    public float Radius { get; init; }

    public Vector2 Size { get; init; }

    /// <summary>The middle of the flight directions, in degrees counter-clockwise from the right.</summary>
    public float Direction { get; init; } = 90;

    /// <summary>How far the directions fan out, in degrees; 360 for all around.</summary>
    public float Spread { get; init; } = 360;

    internal void Pick(Random random, float scale, out Vector2 place, out Vector2 way)
    {
        var angle = (Direction + (random.NextSingle() - 0.5f) * Spread) * MathF.PI / 180;
        var (sin, cos) = MathF.SinCos(angle);
        way = new Vector2(cos, sin);
        place = Kind switch
        {
            // The root spreads them evenly over the circle's face instead of crowding its middle.
            ParticleShapeKind.Circle => way * (Radius * scale * MathF.Sqrt(random.NextSingle())),
            ParticleShapeKind.Ring => way * (Radius * scale),
            ParticleShapeKind.Box => new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * Size * scale,
            _ => default,
        };
    }
}
