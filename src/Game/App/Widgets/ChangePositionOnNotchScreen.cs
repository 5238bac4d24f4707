/*
 * Adds PosOffset to the node's local position once, at the start, if the safe area begins above 0
 * on the axis that GameOrientation selects; a node with a Box only logs a warning.
 */
using System.Numerics;
using Stage.Nodes;
using Stage.Ui;

namespace Game.App;

/// <summary>Moves something of the world out of a notch.</summary>
public sealed class ChangePositionOnNotchScreen : Component
{
    public Vector2 PosOffset { get; set; }

    public NotchScreenOrientaton GameOrientation { get; set; } = NotchScreenOrientaton.Portrait;

    protected override void Started()
    {
        if (!NotchScreenUtils.IsNotchScreen(GameOrientation))
            return;
        if (Get<Box>() != null)
            LogV2.LogWarning(this + ": please use script DetectNotchScreen for RecTransform !!");
        else
            Node.LocalPosition += new Vector3(PosOffset, 0);
    }
}
