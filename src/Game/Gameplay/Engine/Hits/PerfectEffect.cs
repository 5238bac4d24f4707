using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>One label for the precision of a hit.</summary>
public sealed class PerfectEffect : Component
{
    public MotionPlayer animator = null!;
    public SpriteRenderer spriteImage = null!;

    /// <summary>By status: normal, bad, good, perfect.</summary>
    public Sprite[] lstSprite = [];

    public void Hide()
    {
        animator.Stop();
        spriteImage.Alpha = 0;
    }

    /// <summary>A plain hit changes the label and does not call for attention.</summary>
    public void ShowNormal() => spriteImage.Sprite = lstSprite[PerfectControl.Normal];

    public void ShowBad() => Show(PerfectControl.Bad);

    public void ShowGood() => Show(PerfectControl.Good);

    public void ShowPerfect() => Show(PerfectControl.Perfect);

    private void Show(int status)
    {
        spriteImage.Sprite = lstSprite[status];
        animator.Trigger("Show");
    }
}
