using System.Numerics;
using Game.Charts;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A tile that is tapped: one press plays it to its end.</summary>
public partial class TileShort : TileBase
{
    // Optional parts of the template.
    public SpriteRenderer? avtRer;
    public Node? objTileLine;

    public float scaleTileY = 1;

    protected Collider? _collider;

    /// <summary>The area that the collider covered when the tile was last given a size.</summary>
    protected Rect boundCollider;

    public Rect GetBoundsOfCollider() => boundCollider;

    protected override void Created()
    {
        base.Created();
        if (sprite == null) return;
        _collider = sprite.Get<Collider>();
        RefreshBounds();
        sprite.IsOn = false;
        showDebugLine = GMTool.isShowDebugLine;
    }

    public override void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        base.Setup(note, startX, startY, sizeX, sizeY, cameraSpeed, currentScale, syncPos, index);
        SetSize(sizeX, sizeY);
        Node.Position = Node.Position with { X = startX, Y = startY };
        if (sprite != null)
        {
            sprite.Colour = Tint.White;
            ShowMainLook();
            if (GamePlayCore.GetInstance(false)?.tileProvider?.GetShortSpriteRand() is { } other) sprite.Sprite = other;
        }
        if (avtRer != null) avtRer.IsOn = false;
        if (objTileLine != null) objTileLine.IsOn = true;
        if (endHitEffect != null) endHitEffect.Position = new Vector3(endHitEffect.Position.X, GetYTop(), 0);
    }

    public override void SetSize(float sizeX, float sizeY)
    {
        base.SetSize(sizeX, sizeY);
        sprite?.Fit(sizeX, scaleTileY * sizeY, keepsShape: true);
        feverSprite?.Fit(sizeX, scaleTileY * sizeY);
        RefreshBounds();
    }

    public override void Hit(Vector2 position)
    {
        base.Hit(position);
        if (isHit) OnHitCompleted();
    }

    public override void DoHitEffect(Vector2 position)
    {
        if (feverSprite != null) feverSprite.Alpha = 0.2f;
        if (sprite != null) sprite.Alpha = 0.6f;
    }

    public override bool IsTotallyOutOfScreen(float bottomY) => Node.Position.Y + Math.Max(boundCollider.Height, Height) < bottomY;

    public override bool IsTouchableAreaOutOfScreen(float bottomY) => Node.Position.Y + Height < bottomY;

    public override bool IsYInsideTouchableRange(Vector2 point) =>
        point.Y >= Node.Position.Y && point.Y <= Node.Position.Y + Height;

    public override float GetYTop() => Node.Position.Y + Height;

    public override Vector2 GetSizeRender() => sprite?.Bounds.Size ?? default;

    public override float GetCompletePercent() => isHit ? 1 : 0;

    public override void LoseEffect() => sprite?.Blink();

    public override void OnFeverModeActivate(Message message)
    {
        base.OnFeverModeActivate(message);
        ShowMainLook();
    }

    private float Height => sprite?.Bounds.Height ?? 0;

    private void RefreshBounds()
    {
        if (_collider != null) boundCollider = _collider.Bounds;
    }
}
