using System.Numerics;
using Stage.Drawing;
using Stage.Frame;

namespace Stage.World;

/// <summary>A fading band behind a node that moves.</summary>
public sealed class Trail : MeshRenderer
{
    private const int Capacity = 128;

    private readonly Vector2[] points = new Vector2[Capacity];
    private readonly double[] times = new double[Capacity];
    private int count;

    /// <summary>Seconds until a point of the way is forgotten.</summary>
    public float Lifetime { get; set; } = 0.5f;

    /// <summary>The band gets a new point after this much of the way.</summary>
    public float PointDistance { get; set; } = 0.1f;

    /// <summary>Width at the node.</summary>
    public float StartWidth { get; set; } = 0.2f;

    /// <summary>Width at the far end.</summary>
    public float EndWidth { get; set; }

    public Tint StartColour { get; set; } = Tint.White;

    public Tint EndColour { get; set; } = Tint.White.WithAlpha(0);

    /// <summary>Off to let the band fade without a new one.</summary>
    public bool IsEmitting { get; set; } = true;

    /// <summary>Forgets the way: call it after putting the node somewhere else.</summary>
    public void Clear()
    {
        count = 0;
        Mesh.Clear();
    }

    protected override void Disabled()
    {
        base.Disabled();
        Clear();
    }

    protected override void LateUpdate()
    {
        // The newest point is first and follows the node until it is far enough from the next.
        while (count > 0 && Time.Now - times[count - 1] > Lifetime) count--;
        if (IsEmitting)
        {
            var here = Node.WorldMatrix.Translation;
            if (count < 2 || Vector2.Distance(points[1], here) >= PointDistance)
            {
                if (count == Capacity) count--;
                Array.Copy(points, 0, points, 1, count);
                Array.Copy(times, 0, times, 1, count);
                count++;
            }
            points[0] = here;
            times[0] = Time.Now;
        }
        Strip.Build(Mesh, points.AsSpan(0, count), StartWidth, EndWidth, StartColour, EndColour, 0);
    }

    protected override Rect MeasureBounds() => Mesh.Bounds;

    protected internal override void Draw(Painter painter, in Matrix3x2 view)
    {
        // The way was walked in the world, wherever the node is now.
        painter.Transform = view;
        DrawMesh(painter);
    }
}
