using System.Numerics;
using Stage.Nodes;

namespace Game.Gameplay.Engine;

/// <summary>The long tile of an event, whose effect rides on top of the light.</summary>
public sealed class TileLongIndependenceDay : TileLongCustom
{
    public Node? effectTouch1;

    public override void DoHitEffect(Vector2 position)
    {
        StartFill(position);
        if (spriteEffect != null) spriteEffect.IsOn = true;
        if (effectTouch1 != null) effectTouch1.IsOn = true;
    }

    public override void ResetContent(bool isShow)
    {
        if (effectTouch1 != null) effectTouch1.IsOn = false;
        if (spriteEffect != null) spriteEffect.IsOn = isShow;
        if (spriteLine != null) spriteLine.IsOn = isShow;
    }

    public override void EndHitEffect()
    {
        shouldUpdateEffect = false;
        if (effectTouch1 != null) effectTouch1.IsOn = false;
    }

    protected override void DoUpdateHitEffect()
    {
        base.DoUpdateHitEffect();
        if (effectTouch1 != null) effectTouch1.Position = effectTouch1.Position with { Y = lastUpdatePos.Y };
    }

    protected override void Fill(float height) => spriteEffect?.Fit(tileSizeX, height);
}
