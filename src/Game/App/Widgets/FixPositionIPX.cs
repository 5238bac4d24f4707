using System.Numerics;
using Stage.Nodes;

namespace Game.App;

/// <summary>Moves nodes by a template's offsets, which differ where the screen has a notch.</summary>
public sealed class FixPositionIPX : Component
{
    public List<ObjectPositionInfo> FixPositonObjects = [];

    protected override void Started()
    {
        var hasNotch = NotchScreenUtils.IsNotchScreen(NotchScreenOrientaton.Portrait);
        foreach (var (target, deltaChange, deltaChangeForNotch) in FixPositonObjects)
            target.LocalPosition += hasNotch ? deltaChangeForNotch : deltaChange;
    }

    public readonly record struct ObjectPositionInfo(Node Target, Vector3 DeltaChange, Vector3 DeltaChangeForNotch);
}
