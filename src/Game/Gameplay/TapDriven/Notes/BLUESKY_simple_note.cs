using System.Numerics;

namespace Game.Gameplay.TapDriven;

/// <summary>A tap note in the look of the blue sky.</summary>
public class BLUESKY_simple_note : NoteSimpleSyncOp3
{
    protected Vector3 vecTmp;

    public override void EffectWhenFinish()
    {
        base.EffectWhenFinish();
        vecTmp = default;
    }
}
