using System.Numerics;

namespace Game.Gameplay.Engine;

// A path without points of its own: it swings between two columns in parts of even height.
public sealed partial class SlideTileRenderer
{
    /// <summary>A short rest at the top is left out.</summary>
    public bool roundSegment;
    public int segment = 1;
    public float segmentLength = 1;
    public Vector2 startPoint, endPoint;

    private bool usePoints = true;

    public void Init(Vector2 start, Vector2 end, Vector2 size, float segmentSizeY)
    {
        (startPoint, endPoint, segmentLength) = (start, end, segmentSizeY);
        this.size = size;
        usePoints = false;
    }

    private void AddSegments()
    {
        segment = (int)MathF.Ceiling(size.Y / segmentLength);
        if (roundSegment && segment > 1 && size.Y - segmentLength * (segment - 1) < segmentLength / 4) size.Y = segmentLength * --segment;
        for (var i = 0; i <= segment; i++)
        {
            var point = new Vector2(i % 2 == 0 ? startPoint.X : endPoint.X, startPoint.Y + segmentLength * i);
            if (lineMesh.points.Count == 0 || lineMesh.points[^1] != point) lineMesh.points.Add(point);
        }
    }
}
