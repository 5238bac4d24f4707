using System.Numerics;
using Stage.Drawing;

namespace Stage.World;

/// <summary>A rectangle that can be touched.</summary>
public sealed class BoxCollider : Collider
{
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Its middle, measured from the node.</summary>
    public Vector2 Offset { get; set; }

    public override Rect LocalBounds => Rect.Around(Offset, Size);

    protected override bool ContainsLocal(Vector2 point) => LocalBounds.Contains(point);
}
