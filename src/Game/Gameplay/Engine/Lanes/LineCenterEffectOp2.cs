using Stage.Motions;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>The line lights up with every hit.</summary>
public sealed class LineCenterEffectOp2 : Component
{
    public PerfectControl? perfectCtr;
    public MotionPlayer animator = null!;

    public void ShowStatus(int status) => animator.Trigger("Show");

    protected override void Started()
    {
        if (perfectCtr != null) perfectCtr.onShowStatus += ShowStatus;
    }
}
