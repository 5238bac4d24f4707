using System.Numerics;
using Stage.Pointers;

namespace Game.Gameplay.Engine;

// The finger on the path, and the light that runs ahead of it.
public sealed partial class SlideTile
{
    private const float Full = 0.99f, Played = 0.5f;

    /// <summary>The part of the path that is filled, in steps of a thousandth. It only grows.</summary>
    public float progress = 1;

    /// <summary>The finger has left the path, or has come to its end.</summary>
    public bool hasExited;

    private bool IsFull => progress >= Full;

    private float FillHeight => IsFull ? contentSize.Y : progress * contentSize.Y;

    public override void PointerDown(in Pointer pointer)
    {
        if (hasExited) GoOnAfterInterrupt();
        else base.PointerDown(pointer);
    }

    /// <summary>Another tile may come between the finger and the path; only the path itself counts.</summary>
    public override void PointerExit(in Pointer pointer)
    {
        if (isHit && !hasExited && IsHeldBy(pointer) && !(PointerHub.IsDown(pointer.Finger) && area.Contains(pointer.World))) EndHitEffect();
    }

    public override void Hit(Vector2 position)
    {
        if (isShieldHit) return;
        isHit = (checkHitTileCustomLogic?.ShoudBeCountAsHit(this, position) ?? true) && IsOnFoot(position);
        if (!isHit) return;
        DoHitEffect(position);
        OnTileHit_PointerDown(this, position);
        Haptic();
    }

    public override void DoHitEffect(Vector2 position)
    {
        StartFill(position);
        UpdateProgress(Percent);
        if (firstArrow != null) firstArrow.IsOn = false;
        holdEffect?.Play();
        if (holdLight != null) holdLight.IsOn = true;
    }

    /// <summary>The light stops where it is, for good.</summary>
    public override void EndHitEffect()
    {
        base.EndHitEffect();
        hasExited = true;
        HideHoldEffect();
    }

    protected override void Follow(Vector2 screen) => posScreen = screen;

    /// <summary>The lanes pass under the finger: one that rests climbs the path too.</summary>
    protected override void DoUpdateHitEffect()
    {
        var point = FingerPoint;
        if (IsHeldByFinger && area.IsOn && !area.Contains(point))
        {
            EndHitEffect();
            return;
        }
        lastUpdatePos = point + new Vector2(0, distanFillNoteWithTouch);
        var percent = Percent;
        UpdateProgress(percent);
        LightNextArrow(lastUpdatePos.Y);
        if (percent >= MaxPercent) CompleteTile();
    }

    private float MaxPercent => Math.Min(roundLength / contentSize.Y, 1);

    private float Percent => Math.Min(MaxPercent, Math.Clamp((lastUpdatePos.Y - holdRenderer.Node.Position.Y) / roundLength, 0, 1));

    private void UpdateProgress(float percent)
    {
        percent = MathF.Round(percent * 1000) / 1000;
        if (percent <= progress) return;
        progress = percent;
        holdRenderer.size = holdRenderer.size with { Y = FillHeight };
        holdRenderer.Build(IsFull);
    }

    private void CompleteTile()
    {
        EndHitEffect();
        while (LightNextArrow(float.MaxValue)) { }
        tileRenderer.SetAlpha(Played);
        holdRenderer.DoBuild();
        holdRenderer.IsOn = false;
        if (guide != null) guide.IsOn = false;
        if (scoreBonus != null) bonus = scoreBonus.AddAndShowScore(this);
        OnHitCompleted();
    }

    /// <summary>A slide starts at its foot. When that has left the screen, what is left of the path stands for it.</summary>
    private bool IsOnFoot(Vector2 position) =>
        position.Y < Node.Position.Y + tileSizeY
        || GamePlayCore.GetInstance(false) is { bottom: { } edge } && IsTouchableAreaOutOfScreen(edge.Position.Y);

    private void MoveHoldEffect()
    {
        var place = holdRenderer.EndPosition;
        if (holdEffect != null) holdEffect.Node.LocalPosition = new Vector3(place, 0);
    }

    private void HideHoldEffect()
    {
        holdEffect?.Stop();
        if (holdLight != null) holdLight.IsOn = false;
    }
}
