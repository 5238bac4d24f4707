using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>A stage whose pictures blend into one another.</summary>
public class PopularActionPhaseThemes : IndipendentEffectActionThemes
{
    public const float FADE_DURATION = 2;

    public VisualState? background;
    public List<SpriteRenderer> blurs = [];

    /// <summary>One for each phase.</summary>
    public List<Node> effectsPhase = [];

    /// <summary>The last picture hides the stage.</summary>
    public override void EffectShowBlurBG(Action completed) => FadeBlurs(1, fadeOutDuration, () =>
    {
        if (bgMain != null) bgMain.IsOn = false;
        completed();
    });

    protected override void ChangePhase(int phase)
    {
        if (phase is not (1 or 2)) return;
        background?.SetState(phase);
        FadeBlurs(0, FADE_DURATION, () => ShowOnly(phase));
    }

    private void FadeBlurs(float alpha, float seconds, Action completed)
    {
        for (var i = 0; i < blurs.Count; i++)
        {
            blurs[i].IsOn = true;
            var fade = blurs[i].FadeTo(alpha, seconds);
            if (i == blurs.Count - 1) fade.OnDone(completed);
        }
    }

    private void ShowOnly(int phase)
    {
        for (var i = 0; i < effectsPhase.Count; i++) effectsPhase[i].IsOn = i == phase;
    }
}
