using Stage.Frame;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>Turns its node slowly, for light that should not stand still.</summary>
public sealed class TurningRays : Component
{
    /// <summary>Degrees a second.</summary>
    public float speed = 24;

    protected override void Update() => Node.LocalAngle += speed * Time.Delta;
}
