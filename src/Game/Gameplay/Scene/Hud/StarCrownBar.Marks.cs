using Game.Config;
using Stage.Drawing;
using Stage.World;

namespace Game.Gameplay.Scene;

// The stars on the bar. A crown takes the place of its star.
public sealed partial class StarCrownBar
{
    public List<SpriteRenderer> StarPoints = [];
    public Sprite? NormalStar, ActiveStar, NormalCrown, ActiveCrown;
    public Particles? ReachStarEffect, ReachCrownEffect;

    private int lit;

    private void HideMarks()
    {
        HideReachEffects();
        for (var i = 3; i < StarPoints.Count; i++) StarPoints[i].Node.IsOn = false;
    }

    private void HideReachEffects()
    {
        if (ReachStarEffect != null) ReachStarEffect.Node.IsOn = false;
        if (ReachCrownEffect != null) ReachCrownEffect.Node.IsOn = false;
    }

    /// <summary>A star that flies in lights its mark when it lands.</summary>
    private void LightMarks()
    {
        if (currentStar < lit) DimMarks();
        else if (AbtestController.Instance.GetOptionAb(ABName.AB_ANIM_STAR_CROWN_3D) < 0 || engine.IsSkipping) Reach();
    }

    private void Reach()
    {
        if (currentStar <= lit) return;
        while (lit < currentStar) Light(lit + 1);
        RaiseFlags();
        var effect = currentStar <= 3 ? ReachStarEffect : ReachCrownEffect;
        if (effect == null) return;
        effect.Node.LocalPosition = StarPoints[currentStar - 1].Node.LocalPosition;
        effect.Node.IsOn = true;
        effect.Play();
    }

    private void DimMarks()
    {
        lit = 0;
        for (var i = 0; i < StarPoints.Count; i++)
        {
            StarPoints[i].Sprite = i < 3 ? NormalStar : NormalCrown;
            StarPoints[i].Node.IsOn = i < 3;
        }
        for (var star = 1; star <= currentStar; star++) Light(star);
    }

    private void Light(int star)
    {
        lit = star;
        var mark = StarPoints[star - 1];
        mark.Sprite = star <= 3 ? ActiveStar : ActiveCrown;
        mark.Node.IsOn = true;
        if (star > 3) StarPoints[star - 4].Node.IsOn = false;
    }
}
