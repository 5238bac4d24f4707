using Stage.Motions;

namespace Game.Gameplay.Scene;

/// <summary>A word for a hit with the run of perfect hits below it.</summary>
public abstract class EffectWord : EffectContent
{
    public MotionPlayer? anm;
    public PerfectContinuity? perShow;

    public override void OnShowEffect(int perfect)
    {
        base.OnShowEffect(perfect);
        perShow?.ShowPerfect(perfect);
        mine!.IsOn = true;
        anm?.Play(HitWords.Show);
    }

    public override void OnHideEffect()
    {
        anm?.Stop();
        base.OnHideEffect();
    }
}
