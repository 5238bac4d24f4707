using Stage.Frame;
using Stage.Nodes;

namespace Game.App;

/// <summary>Spins like a coin on its edge.</summary>
public sealed class Rotate : Component
{
    private const float DegreesPerSecond = 100;

    private float angle;
    private float width = 1;

    protected override void Started() => width = Node.LocalScale.X;

    protected override void Update()
    {
        angle = (angle + DegreesPerSecond * Time.Delta) % 360;
        Node.LocalScale = Node.LocalScale with { X = width * MathF.Cos(angle * MathF.PI / 180) };
    }
}
