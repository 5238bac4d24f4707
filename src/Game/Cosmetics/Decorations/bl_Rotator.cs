using Stage.Frame;
using Stage.Nodes;

namespace Game.Cosmetics;

/// <summary>Turns without end.</summary>
public sealed class bl_Rotator : Component
{
    /// <summary>Degrees a second.</summary>
    public float Speed = 50;

    protected override void Update() => Node.LocalAngle = (Node.LocalAngle + Speed * Time.Delta) % 360;
}
