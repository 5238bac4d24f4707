using System.Numerics;
using Game.Charts;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A tile over two lanes that is tapped several times; every tap counts and fills it by a step.</summary>
public sealed partial class BigTile : TileBase
{
    private const string ARC = "_Arc1";
    private const float FillTime = 0.12f, PopTime = 0.18f, Pop = 1.045f;

    // Optional parts of the template.
    public SpriteRenderer? avtRer;
    public Node? objTileLine;

    /// <summary>Rises with the taps.</summary>
    public SpriteRenderer fillSprite = null!;

    public Particles particle = null!;

    /// <summary>The taps that are left.</summary>
    public TapCount textTapCount = null!;

    /// <summary>An arc that closes while the time runs out.</summary>
    public SpriteRenderer countdownSprite = null!;

    /// <summary>Holds all that is seen of the tile, so that it swells as one.</summary>
    public Node content = null!;

    public float scaleTileY = 1;

    /// <summary>The time to tap runs out. Nothing starts it yet, so the arc stays open.</summary>
    public bool shouldUpdateCountdown;

    private int tapTime;
    private float remainingTime;
    private Glide fill, pop = new(1);

    /// <summary>Lies below the fever's picture, which taps make see-through.</summary>
    public SpriteRenderer? feverBase;

    public override int LanesWide => 2;

    public override bool IsPlayedOut => isHit && tapTime >= Taps;

    /// <summary>A note without a count is tapped once.</summary>
    private int Taps => Math.Max(1, noteData?.numberOfTap ?? 1);

    private float TimeToTap => ((noteData?.durationScaleApplied ?? 0) + GamePlayCore.BIG_TILE_OFFSET) / currentScale;

    protected override void Created()
    {
        base.Created();
        if (sprite != null) sprite.IsOn = false;
        // Each tile counts down for itself.
        countdownSprite.Material = new Material(Material.SpriteArc);
        showDebugLine = GMTool.isShowDebugLine;
    }

    public override void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        sizeX *= 2;
        sizeY *= 1.5f;
        startX += 0.25f * sizeX;
        base.Setup(note, startX, startY, sizeX, sizeY, cameraSpeed, currentScale, syncPos, index);
        SetSize(sizeX, sizeY);
        Node.Position = Node.Position with { X = startX, Y = startY };
        if (sprite != null) sprite.Alpha = 1;
        ShowMainLook();
        if (avtRer != null) avtRer.IsOn = false;
        if (objTileLine != null) objTileLine.IsOn = true;
        shouldUpdateCountdown = false;
        tapTime = 0;
        ShowFeverBase();
        textTapCount.Show(Taps);
        countdownSprite.Material!.SetInt(ARC, 0);
        remainingTime = TimeToTap;
        pop.Set(1);
        ShowPop();
    }

    public override void SetSize(float sizeX, float sizeY)
    {
        base.SetSize(sizeX, sizeY);
        sprite?.Fit(sizeX, scaleTileY * sizeY);
        feverSprite?.Fit(sizeX, scaleTileY * sizeY);
        feverBase?.Fit(sizeX, scaleTileY * sizeY);
        fill.Set(0);
        fillSprite.IsOn = false;
    }

    /// <summary>The engine measures for tiles of one lane and one tile's height.</summary>
    public override void SetBoxSize(float sizeX, float sizeY, float offsetY)
    {
        var higher = tileSizeY / 3;
        base.SetBoxSize(2 * sizeX, sizeY + higher, offsetY + higher / 2);
    }

    /// <summary>Reaches from its lane into the next one.</summary>
    public override void UpdateLanePos(int lane, float startX) => base.UpdateLanePos(lane, startX + 0.25f * tileSizeX);

    /// <summary>Unlike other tiles it takes press after press.</summary>
    protected override void OnHit(in Pointer pointer)
    {
        ShowFeverHit();
        Hit(pointer.World);
    }

    public override void Hit(Vector2 position)
    {
        if (isShieldHit) return;
        var wasHit = isHit;
        base.Hit(position);
        if (!isHit)
        {
            // A tap that comes too late takes nothing back.
            isHit = wasHit;
            return;
        }
        Haptic();
        OnHitCompleted();
    }

    public override void DoHitEffect(Vector2 position)
    {
        if (feverSprite != null) feverSprite.Alpha = 0.2f;
        tapTime = Math.Min(tapTime + 1, Taps);
        ShowFeverBase();
        fill.To((float)tapTime / Taps, FillTime);
        textTapCount.Show(Taps - tapTime);
        pop.Set(Pop);
        pop.To(1, PopTime);
        particle.Play();
    }

    /// <summary>It stays in front until its last tap.</summary>
    protected override void SetTouchOrder(int order) => base.SetTouchOrder(isHit && tapTime < Taps ? -globalIndex : order);

    public override bool IsTotallyOutOfScreen(float bottomY) => GetYTop() < bottomY;

    public override bool IsTouchableAreaOutOfScreen(float bottomY) => GetYTop() < bottomY;

    public override bool IsYInsideTouchableRange(Vector2 point) => point.Y >= Node.Position.Y && point.Y <= GetYTop();

    public override float GetYTop() => Node.Position.Y + scaleTileY * tileSizeY;

    public override Vector2 GetSizeRender() => new(tileSizeX, scaleTileY * tileSizeY);

    public override float GetCompletePercent() => isHit ? 1 : 0;

    public override void LoseEffect() => sprite?.Blink();

    /// <summary>Without taps it has nothing to move while it waits in the pool.</summary>
    public override void OnUnused() => tapTime = 0;

    public override void OnFeverModeActivate(Message message)
    {
        base.OnFeverModeActivate(message);
        ShowMainLook();
        ShowFeverBase();
    }

    protected override void LateUpdate()
    {
        if (shouldUpdateCountdown && remainingTime >= 0)
        {
            remainingTime -= Time.SmoothDelta;
            countdownSprite.Material!.SetInt(ARC, (int)MathF.Ceiling((1 - remainingTime / TimeToTap) * 360));
        }
        if (tapTime == 0) return;
        ShowPop();
        fillSprite.IsOn = true;
        fillSprite.Size = new Vector2(tileSizeX, scaleTileY * tileSizeY * fill.Now);
    }

    private void ShowFeverBase()
    {
        if (feverBase != null) feverBase.IsOn = tapTime > 0 && IsFeverLookShown;
    }

    /// <summary>Each tap makes the glass swell a little around its middle.</summary>
    private void ShowPop()
    {
        var size = pop.Now;
        content.LocalScale = new Vector2(size);
        content.LocalPosition = new Vector3(0, (1 - size) * scaleTileY * tileSizeY / 2, 0);
    }
}
