using System.Numerics;
using Stage.Nodes;

namespace Game.Core;

/// <summary>Moves nodes by a template's offsets, as a phone without a notch asks for: the phone that the game draws has none.</summary>
public sealed class FixPositionIPX : Component
{
    public List<ObjectPositionInfo> FixPositonObjects = [];

    protected override void Started()
    {
        foreach (var (target, deltaChange) in FixPositonObjects)
            target.LocalPosition += deltaChange;
    }

    public readonly record struct ObjectPositionInfo(Node Target, Vector3 DeltaChange);
}
