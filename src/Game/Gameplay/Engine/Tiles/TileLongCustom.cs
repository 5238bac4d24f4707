using System.Numerics;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A long tile of a cosmetic set: the set brings the fill's pictures and particles for the finger.</summary>
public class TileLongCustom : TileLong
{
    private const float Played = 0.4f;

    /// <summary>The light that fills the tile.</summary>
    public SpriteRenderer? spriteEffect;

    /// <summary>Its pictures: the second is for the later one of two tiles that belong together.</summary>
    public Sprite? s1, s2;

    public SpriteRenderer? spriteLine;
    public Particles? effectTouch;
    /// <summary>The particles are as large as the body.</summary>
    public bool setSizeTouchEffect;

    private float offsetY;

    public override void SetSize(float sizeX, float sizeY)
    {
        base.SetSize(sizeX, sizeY);
        spriteEffect?.Fit(sizeX, spriteEffect.Size.Y);
        ResetContent(true);
    }

    public override void SetLengthSpriteLong(float length)
    {
        base.SetLengthSpriteLong(length);
        offsetY = tileSizeY / 3;
        spriteLine?.Fit(spriteLine.Size.X, Math.Max(0, GetYTop() - offsetY - spriteLine.Node.Position.Y));
        if (spriteEffect != null) spriteEffect.IsOn = false;
    }

    public override void DoHitEffect(Vector2 position)
    {
        StartFill(position);
        if (spriteEffect != null)
        {
            spriteEffect.IsOn = true;
            spriteEffect.Fit(tileSizeX, 0);
            if (s1 != null && s2 != null) spriteEffect.Sprite = dual_tile != null && dual_tile.globalIndex < globalIndex ? s2 : s1;
        }
        if (effectTouch == null) return;
        effectTouch.IsOn = true;
        effectTouch.Node.Position = new Vector3(Node.Position.X, position.Y, 0);
        effectTouch.Play();
    }

    public override float GetCompletePercent() => FillPercent;

    public virtual void ResetContent(bool isShow)
    {
        if (effectTouch != null)
        {
            effectTouch.IsOn = false;
            if (setSizeTouchEffect && spriteLong != null) effectTouch.Node.LocalScale = spriteLong.Node.LocalScale;
        }
        if (spriteEffect != null) spriteEffect.IsOn = isShow;
        if (spriteLine != null) spriteLine.IsOn = isShow;
    }

    public override void EndHitEffect()
    {
        base.EndHitEffect();
        if (effectTouch == null) return;
        effectTouch.Stop();
        effectTouch.IsOn = false;
    }

    public override void CompleteTile()
    {
        ResetContent(false);
        if (spriteLong != null) spriteLong.Alpha = Played;
        UpdateColors();
        base.CompleteTile();
    }

    protected override void DoUpdateHitEffect()
    {
        lastUpdatePos = FingerPoint + new Vector2(0, distanFillNoteWithTouch);
        if (effectTouch != null) effectTouch.Node.Position = effectTouch.Node.Position with { Y = lastUpdatePos.Y };
        Fill(Math.Abs(lastUpdatePos.Y - Node.Position.Y));
        if (lastUpdatePos.Y >= GetYTop()) CompleteTile();
    }

    /// <summary>The light never shrinks.</summary>
    protected virtual void Fill(float height)
    {
        if (spriteEffect != null && height > spriteEffect.Bounds.Height) spriteEffect.Fit(tileSizeX, height);
    }
}
