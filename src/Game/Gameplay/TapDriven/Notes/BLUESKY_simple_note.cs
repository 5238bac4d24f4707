using System.Numerics;
using Stage.Nodes;

namespace Game.Gameplay.TapDriven;

/// <summary>A tap note in the look of the blue sky.</summary>
public class BLUESKY_simple_note : NoteSimpleSyncOp3
{
    protected Vector3 vecTmp;

    [Template(nameof(BLUESKY_simple_note))]
    private static void Build(Node node) => NoteLook.Tap(node.Add<BLUESKY_simple_note>(), "tiles/short-aqua");

    public override void EffectWhenFinish()
    {
        base.EffectWhenFinish();
        vecTmp = default;
    }
}
