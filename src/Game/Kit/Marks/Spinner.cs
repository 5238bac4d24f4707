using System.Numerics;
using Stage.Frame;

namespace Game.Kit;

/// <summary>Turns while something is on its way: in buttons, and over a whole page.</summary>
public sealed class Spinner : Part
{
    private const float TurnSeconds = 0.9f;

    protected internal override Vector2 NaturalSize => new(72);

    protected internal override void Lay() => Box.AddArt("ui/spinner");

    protected override void Update() => Node.LocalAngle = -360 * (float)(Time.RealNow / TurnSeconds % 1);
}
