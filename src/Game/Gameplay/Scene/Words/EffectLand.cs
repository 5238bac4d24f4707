using System.Numerics;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Tweens;
using Stage.World;

namespace Game.Gameplay.Scene;

/// <summary>Lights up a lane when one of its tiles is hit.</summary>
public class EffectLand : Component
{
    private const float Hold = 0.1f;

    public SpriteRenderer? spriteRenderer;
    public Tint colorPerfect = Tint.White, colorNormal = Tint.White;

    /// <summary>The flash in its two colours; without them its one picture is tinted, which costs more.</summary>
    public Sprite? spritePerfect, spriteNormal;
    public float flashInDuration = 0.2f, flashOutDuration = 0.2f;
    public int lane;

    /// <summary>Seconds since the hit; without a number no flash runs.</summary>
    private float? age;

    public virtual void SetLane(int lane)
    {
        this.lane = lane;
        var engine = GamePlayCore.Of(Node);
        Node.Position = new Vector3(engine.GetLaneX(lane), engine.perfectLine?.Position.Y ?? 0, 0);
    }

    public void ShowHitEffect(HitPrecision hit)
    {
        if (spriteRenderer == null) return;
        var (colour, picture) = hit == HitPrecision.PERFECT ? (colorPerfect, spritePerfect) : (colorNormal, spriteNormal);
        if (picture != null) spriteRenderer.Sprite = picture;
        spriteRenderer.Colour = (picture != null ? Tint.White : colour).WithAlpha(spriteRenderer.Alpha);
        // A lane that is lit stays lit: going dark before each hit would flicker.
        age = spriteRenderer.Alpha * flashInDuration;
    }

    protected override void Update()
    {
        if (age is not { } seconds || spriteRenderer == null) return;
        seconds += Time.Delta;
        var fading = seconds - flashInDuration - Hold;
        spriteRenderer.Alpha = fading < 0
            ? Math.Min(seconds / flashInDuration, 1)
            : 1 - Ease.InOutSine.At(Math.Min(fading / flashOutDuration, 1));
        age = fading < flashOutDuration ? seconds : null;
    }
}
