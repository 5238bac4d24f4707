using System.Numerics;

namespace Stage.Drawing;

/// <summary>An area in the world or in the interface. Y grows upwards, so (X, Y) is its bottom left corner.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Left => X;
    public float Bottom => Y;
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(X + Width, Y + Height);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);
    public bool IsEmpty => !(Width > 0 && Height > 0);

    public static Rect Around(Vector2 center, Vector2 size) =>
        new(center.X - size.X / 2, center.Y - size.Y / 2, size.X, size.Y);

    /// <summary>The smallest area that holds all points; empty when there are none.</summary>
    public static Rect Around(ReadOnlySpan<Vector2> points)
    {
        if (points.IsEmpty) return default;
        Vector2 min = points[0], max = min;
        foreach (var point in points)
        {
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        return Between(min, max);
    }

    public static Rect Between(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public bool Contains(Vector2 point) => point.X >= X && point.X <= Right && point.Y >= Y && point.Y <= Top;

    public bool Overlaps(in Rect other) =>
        other.X < Right && other.Right > X && other.Y < Top && other.Top > Y;

    public Rect Grown(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    public Rect Moved(Vector2 by) => new(X + by.X, Y + by.Y, Width, Height);

    /// <summary>The smallest area that holds both; an empty one adds nothing.</summary>
    public Rect Joined(in Rect other)
    {
        if (IsEmpty) return other;
        if (other.IsEmpty) return this;
        return Between(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));
    }

    /// <summary>What both cover; empty when they do not meet.</summary>
    public Rect Common(in Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        var max = Vector2.Max(min, Vector2.Min(Max, other.Max));
        return Between(min, max);
    }

    /// <summary>The upright area around this one after <paramref name="matrix"/> has moved and turned it.</summary>
    public Rect Through(in Matrix3x2 matrix)
    {
        var a = Vector2.Transform(Min, matrix);
        var b = Vector2.Transform(Max, matrix);
        var c = Vector2.Transform(new Vector2(X, Top), matrix);
        var d = Vector2.Transform(new Vector2(Right, Y), matrix);
        return Between(
            Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)),
            Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
