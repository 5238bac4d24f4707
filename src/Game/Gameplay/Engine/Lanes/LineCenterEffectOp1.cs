using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>Repeats the precision of a hit at the middle of the line, in pictures of its own.</summary>
public sealed class LineCenterEffectOp1 : Component
{
    public PerfectControl? perfectCtr;
    public MotionPlayer animator = null!;
    public SpriteRenderer spriteImage = null!;

    /// <summary>By status: normal, bad, good, perfect.</summary>
    public Sprite[] lstSprite = [];

    public void ShowStatus(int status)
    {
        if (status == PerfectControl.Bad) ShowBad();
        else if (status == PerfectControl.Good) ShowGood();
        else if (status == PerfectControl.Perfect) ShowPerfect();
    }

    public void ShowNormal() => spriteImage.Sprite = lstSprite[PerfectControl.Normal];

    public void ShowBad() => Show(PerfectControl.Bad);

    public void ShowGood() => Show(PerfectControl.Good);

    public void ShowPerfect() => Show(PerfectControl.Perfect);

    protected override void Started()
    {
        if (perfectCtr != null) perfectCtr.onShowStatus += ShowStatus;
    }

    private void Show(int status)
    {
        spriteImage.Sprite = lstSprite[status];
        animator.Trigger("Show");
    }
}
