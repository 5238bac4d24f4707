using System.Numerics;
using Stage.Drawing;

namespace Stage.World;

/// <summary>A free shape that can be touched. Its last point joins the first.</summary>
public sealed class PolygonCollider : Collider
{
    private readonly List<Vector2> points = [];
    private Rect bounds;

    public Vector2 Offset { get; set; }

    public override Rect LocalBounds => bounds.Moved(Offset);

    public void SetPoints(ReadOnlySpan<Vector2> shape)
    {
        points.Clear();
        points.AddRange(shape);
        bounds = Rect.Around(shape);
    }

    protected override bool ContainsLocal(Vector2 point)
    {
        point -= Offset;
        if (!bounds.Contains(point)) return false;
        // A ray to the right leaves the shape an odd number of times when it starts inside.
        var inside = false;
        for (int i = 0, before = points.Count - 1; i < points.Count; before = i++)
        {
            Vector2 a = points[i], b = points[before];
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }
}
