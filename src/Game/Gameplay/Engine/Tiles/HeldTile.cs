using System.Numerics;
using Stage.Pointers;

namespace Game.Gameplay.Engine;

/// <summary>A tile that is held: light rises in it for as long as the finger stays.</summary>
public abstract class HeldTile : TileBase, IPointerDrag
{
    private const int Nobody = -1;

    /// <summary>The light ends this far above the finger.</summary>
    public float distanFillNoteWithTouch = 1;

    protected bool shouldUpdateEffect;

    /// <summary>The top of the light in the last frame.</summary>
    protected Vector2 lastUpdatePos;

    /// <summary>The place of the press. It is remembered on the screen: the lanes pass under it.</summary>
    protected Vector2 posScreen;

    private int finger = Nobody;

    /// <summary>Not by the engine or a shield.</summary>
    protected bool IsHeldByFinger => finger != Nobody;

    /// <summary>Where the place of the press is on the lanes by now.</summary>
    protected Vector2 FingerPoint => ToWorld(posScreen);

    /// <summary>The light's top as a part of the tile's.</summary>
    protected float FillPercent => isHit ? Math.Clamp(lastUpdatePos.Y / GetYTop(), 0, 1) : 0;

    public override void PointerUp(in Pointer pointer)
    {
        base.PointerUp(pointer);
        if (!isHit || !IsHeldBy(pointer)) return;
        // The light may have come to the top since the last frame.
        Rise();
        if (shouldUpdateEffect) EndHitEffect();
    }

    public void PointerDrag(in Pointer pointer)
    {
        if (IsHeldBy(pointer)) Follow(pointer.Screen);
    }

    /// <summary>The light stops where it is.</summary>
    public virtual void EndHitEffect() => shouldUpdateEffect = false;

    protected override void OnHit(in Pointer pointer)
    {
        if (!isHit) finger = pointer.Finger;
        base.OnHit(pointer);
    }

    protected override void LateUpdate() => Rise();

    /// <summary>Moves the light on; the camera has moved by then.</summary>
    protected virtual void DoUpdateHitEffect() { }

    /// <summary>The finger that holds the tile moves over the screen.</summary>
    protected virtual void Follow(Vector2 screen) { }

    protected void StartFill(Vector2 position)
    {
        posScreen = CurrentCamera?.WorldToScreen(position) ?? position;
        lastUpdatePos = position + new Vector2(0, distanFillNoteWithTouch);
        shouldUpdateEffect = true;
        // The finger is known by now, and the hit area reaches over the next tile's head.
        StepBehind();
    }

    /// <summary>Another finger may touch the tile in passing.</summary>
    protected bool IsHeldBy(in Pointer pointer) => pointer.Finger == finger;

    protected void ForgetFinger()
    {
        finger = Nobody;
        shouldUpdateEffect = false;
    }

    protected static Vector2 ToWorld(Vector2 screen) => CurrentCamera?.ScreenToWorld(screen) ?? screen;

    /// <summary>The camera also travels while a loss is shown: that fills no tile.</summary>
    private void Rise()
    {
        if (shouldUpdateEffect && GamePlayCore.GetInstance(false) is not { isEnded: true }) DoUpdateHitEffect();
    }
}
