using System.Numerics;
using Stage.Pointers;

namespace Game.Gameplay.Engine;

// The finger on the tile, and the light that rises under it.
public partial class TileLong : IPointerDrag
{
    private const int Nobody = -1;

    /// <summary>The light ends this far above the finger.</summary>
    public float distanFillNoteWithTouch = 1;

    protected bool shouldUpdateEffect;

    /// <summary>The top of the light in the last frame.</summary>
    protected Vector2 lastUpdatePos;

    // Where the finger came down, and where it is.
    private Vector2 posScreen, touchScreen;
    private int finger = Nobody;

    protected override void OnHit(in Pointer pointer)
    {
        if (spriteLong != null && pointer.Hit?.Node == spriteLong.Node)
        {
            LogV2.Log($"Hit spriteLong: {spriteLong.Node.Name}");
            return;
        }
        if (!isHit) finger = pointer.Finger;
        base.OnHit(pointer);
    }

    public override void PointerUp(in Pointer pointer)
    {
        base.PointerUp(pointer);
        // Another finger may touch the tile in passing.
        if (isHit && pointer.Finger == finger) EndHitEffect();
    }

    /// <summary>The mark stays under the finger; the light keeps to the place of the press.</summary>
    public void PointerDrag(in Pointer pointer)
    {
        if (pointer.Finger == finger) touchScreen = pointer.Screen;
    }

    public override void OnUnused() => ForgetFinger();

    /// <summary>The light stops where it is.</summary>
    public virtual void EndHitEffect() => shouldUpdateEffect = false;

    /// <summary>The light has come to the top.</summary>
    public virtual void CompleteTile()
    {
        EndHitEffect();
        bonus = scoreBonus?.AddAndShowScore(this) ?? 0;
        OnHitCompleted();
    }

    /// <summary>Moves the light on; the camera has moved by then.</summary>
    protected virtual void DoUpdateHitEffect() { }

    protected override void LateUpdate()
    {
        if (shouldUpdateEffect) DoUpdateHitEffect();
    }

    /// <summary>Remembers the finger by its place on the screen: the lanes pass under it.</summary>
    protected void StartFill(Vector2 position)
    {
        posScreen = touchScreen = CurrentCamera?.WorldToScreen(position) ?? position;
        lastUpdatePos = position + new Vector2(0, distanFillNoteWithTouch);
        shouldUpdateEffect = true;
        // The finger is known by now, and the box reaches over the next tile's head.
        StepBehind();
    }

    /// <summary>Where the place of the press is on the lanes by now.</summary>
    protected Vector2 FingerPoint => ToWorld(posScreen);

    /// <summary>Where the finger itself is.</summary>
    protected Vector2 TouchPoint => ToWorld(touchScreen);

    /// <summary>The light's top as a part of the tile's.</summary>
    protected float FillPercent() => isHit ? Math.Clamp(lastUpdatePos.Y / GetYTop(), 0, 1) : 0;

    private static Vector2 ToWorld(Vector2 screen) => CurrentCamera?.ScreenToWorld(screen) ?? screen;

    private void ForgetFinger()
    {
        finger = Nobody;
        shouldUpdateEffect = false;
    }
}
