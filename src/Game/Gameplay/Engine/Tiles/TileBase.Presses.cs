using System.Numerics;
using Game.Config;
using Game.Profile;
using Stage.Pointers;

namespace Game.Gameplay.Engine;

// What fingers, shields and the line do to a tile.
public abstract partial class TileBase : IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    /// <summary>A finished tile lies behind all others for as long as it is seen.</summary>
    protected internal const int Behind = -1_000_000;

    public virtual void PointerUp(in Pointer pointer)
    {
        if (isHit) OnTileHit_PointerUp(this, pointer.World);
    }

    public virtual void PointerDown(in Pointer pointer)
    {
        if (isHit) GoOnAfterInterrupt();
        if (!MayBePressed()) return;
        Counter.touches += PointerHub.Count;
        OnHit(pointer);
        // It was not its turn.
        if (!isHit) GoOnAfterInterrupt();
    }

    public virtual void PointerExit(in Pointer pointer) { }

    public virtual void PointerEnter(in Pointer pointer) { }

    protected virtual void OnHit(in Pointer pointer)
    {
        if (isHit) return;
        ShowFeverHit();
        Hit(pointer.World);
    }

    /// <summary>Plays the tile, unless it is not its turn: then it can be pressed again.</summary>
    public virtual void Hit(Vector2 position)
    {
        if (isShieldHit) return;
        isHit = checkHitTileCustomLogic?.ShoudBeCountAsHit(this, position) ?? true;
        if (isHit)
        {
            DoHitEffect(position);
            OnTileHit_PointerDown(this, position);
        }
        ShowHitDot(position);
    }

    public virtual void OnHitCompleted()
    {
        StepBehind();
        OnTileHit_Completed(this);
    }

    public virtual void DoHitEffect(Vector2 position) { }

    /// <summary>A shield plays the tile in the player's place.</summary>
    public virtual void ShieldHit(Vector2 position)
    {
        isShieldHit = true;
        StepBehind();
        OnShieldHit(this, position);
    }

    /// <summary>
    /// Hit boxes reach beyond their tiles and overlap: the lowest tile that is not finished gets the press, whatever is drawn on top.
    /// </summary>
    protected virtual void SetTouchOrder(int order)
    {
        if (hit_box != null) hit_box.Priority = order;
    }

    /// <summary>Wants no more presses: tiles that are still to be played get them.</summary>
    protected void StepBehind() => SetTouchOrder(Behind - globalIndex);

    /// <summary>A song that waits for a tap goes on with any: what lies under the finger may have no use for it.</summary>
    internal static void GoOnAfterInterrupt()
    {
        if (GamePlayCore.GetInstance(false) is { } engine && engine.IsPausedByInterupt()) engine.UnPauseInterup();
    }

    /// <summary>Lessons hold presses back until they have explained them.</summary>
    protected bool MayBePressed()
    {
        if (GamePlayCore.GetInstance(false) is { lockTap: true }) return false;
        var player = PlayerDataService.Instance;
        return player.isTutorialDone || ConfigManager.Instance.configsFrb?.TutorialFlow is not { phases: true }
            || player.Tutorial2Step != 0 || noteData is { tutorial2_firstNote: true };
    }
}
