using System.Numerics;
using Stage.Nodes;
using Stage.Tweens;

namespace Game.Gameplay.TapDriven;

/// <summary>A move that many things of the field make.</summary>
public static class PianoUtils
{
    /// <summary>Puts the target on a place beside its parent and moves it to another.</summary>
    public static Tween DoTweenMoveEasyType(Node target, Vector3 vecStart, Vector3 vecEnd, Ease easyType, float time, Action? callbackFinish = null)
    {
        target.LocalPosition = vecStart;
        var move = target.MoveLocalTo(vecEnd, time).Ease(easyType);
        return callbackFinish == null ? move : move.OnDone(callbackFinish);
    }
}
