using System.Numerics;
using Stage.Frame;
using Stage.Nodes;
using Stage.World;

namespace Game.Cosmetics;

/// <summary>Rises from anywhere in its area to somewhere higher, grows small on its way and begins anew.</summary>
public sealed class RandomPosMove : Component
{
    private static readonly float[] limmitTimeWait = [1, 10];

    /// <summary>The corners of the area, in units from the middle of the stage.</summary>
    public Vector2 bottomLeft, topRight;

    /// <summary>Units a second, at least and at most.</summary>
    public float[] normalSpeed = [0.3f, 0.8f];

    private Vector2 from, to, scale;
    private float wait, way, seconds;

    protected override void Created() => scale = new Vector2(Node.LocalScale.X, Node.LocalScale.Y);

    protected override void Enabled() => Begin();

    protected override void Update()
    {
        if ((wait -= Time.Delta) > 0) return;
        way = Math.Min(1, way + Time.Delta / seconds);
        Node.LocalPosition = new Vector3(Vector2.Lerp(from, to, way), 0);
        Node.LocalScale = scale * (1 - way);
        if (way >= 1) Begin();
    }

    private void Begin()
    {
        from = new Vector2(Random.Shared.Between(bottomLeft.X, topRight.X), Random.Shared.Between(bottomLeft.Y, topRight.Y));
        to = new Vector2(Random.Shared.Between(bottomLeft.X, topRight.X), Random.Shared.Between(from.Y, topRight.Y));
        (wait, way) = (Random.Shared.Between(limmitTimeWait[0], limmitTimeWait[1]), 0);
        seconds = Math.Max(0.5f, Vector2.Distance(from, to) / Random.Shared.Between(normalSpeed[0], normalSpeed[^1]));
        Node.LocalScale = Vector2.Zero;
    }
}
