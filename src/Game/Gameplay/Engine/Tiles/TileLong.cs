using System.Numerics;
using Game.Charts;
using Game.Config;
using Stage.Drawing;
using Stage.Nodes;
using Stage.Pointers;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>A tile that is held: its head is pressed, and light rises to its top for as long as the finger stays.</summary>
/// <remarks>The head is the main sprite. It is never seen, but its hit box is the one that counts. A plain long tile has no fill and is never complete.</remarks>
public class TileLong : HeldTile
{
    public enum Type
    {
        NORMAL,
        HOLD,
    }

    /// <summary>The body, drawn from the tile's foot upwards.</summary>
    public SpriteRenderer? spriteLong;

    // Optional parts of the template.
    public SpriteRenderer? spriteHold;
    public SpriteGradient? spriteGradient;
    public BonusScoreInLongTile? scoreBonus;
    /// <summary>Lights that take the fever's colour.</summary>
    public SpriteRenderer[] blinks = [];

    public Type tileType;
    public float currentLength;

    /// <summary>They dim the part of their sprites that was played.</summary>
    protected AlphaGradient? gradientFever, gradientHold;
    protected Tint blinkColor = new(1, 0, 0.945098f);

    private BoxCollider? _colliderLongSprite;

    protected override void Created()
    {
        base.Created();
        _colliderLongSprite = spriteLong?.Get<BoxCollider>();
        // Takes the presses beside all hit boxes, so that they don't fall through to the lanes.
        if (_colliderLongSprite != null) _colliderLongSprite.Priority = int.MinValue + 1;
        if (ignoreFeverMess || feverSprite == null) return;
        gradientFever = Mask(feverSprite);
        gradientHold = Mask(spriteHold);

        static AlphaGradient? Mask(SpriteRenderer? renderer)
        {
            var mask = renderer?.Get<AlphaGradient>();
            mask?.SetupMaterial();
            return mask;
        }
    }

    public override void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        base.Setup(note, startX, startY, sizeX, sizeY, cameraSpeed, currentScale, syncPos, index);
        Node.Position = Node.Position with { X = startX, Y = startY };
        ForgetFinger();
        if (sprite != null) sprite.IsOn = false;
        if (spriteLong != null) spriteLong.Alpha = 1;
        ShowFeverLook();
        SetMasks(0, 0);
        tileType = note?.type == NoteDataType.Hold ? Type.HOLD : Type.NORMAL;
        UpdateColors();
        SetSize(sizeX, sizeY);
        var length = (note?.durationScaleApplied ?? 0) * cameraSpeed / currentScale;
        SetLengthSpriteLong(length);
        scoreBonus?.ResetMe(true);
        contentSize = new Vector2(tileSizeX, length);
        if (endHitEffect != null) endHitEffect.Position = new Vector3(endHitEffect.Position.X, GetYTop(), 0);
    }

    public override void SetSize(float sizeX, float sizeY)
    {
        base.SetSize(sizeX, sizeY);
        sprite?.Fit(sizeX, sizeY);
        spriteLong?.Fit(sizeX, currentLength);
    }

    public virtual void SetLengthSpriteLong(float length)
    {
        currentLength = length;
        spriteLong?.Fit(tileSizeX, length);
        if (_colliderLongSprite == null) return;
        _colliderLongSprite.Size = _colliderLongSprite.Size with { Y = length };
        _colliderLongSprite.Offset = _colliderLongSprite.Offset with { Y = length / 2 };
    }

    public override void SetNewLength(float length)
    {
        contentSize.Y = length;
        SetLengthSpriteLong(length);
    }

    public override void DoHitEffect(Vector2 position)
    {
        if (spriteLong != null) spriteLong.Alpha = 0.2f;
    }

    public override bool IsTotallyOutOfScreen(float bottomY) => GetYTop() < bottomY;

    /// <summary>The head decides whether the tile was missed.</summary>
    public override bool IsTouchableAreaOutOfScreen(float bottomY) => Node.Position.Y + tileSizeY < bottomY;

    public override bool IsYInsideTouchableRange(Vector2 point) => point.Y >= Node.Position.Y && point.Y <= GetYTop();

    public override float GetYTop() => Node.Position.Y + currentLength;

    public override Vector2 GetSizeRender() => new(tileSizeX, currentLength);

    public override float GetCompletePercent() => isHit ? 1 : 0;

    public override void LoseEffect() => spriteLong?.Blink();

    public override void OnUnused() => ForgetFinger();

    /// <summary>The light has come to the top.</summary>
    public virtual void CompleteTile()
    {
        EndHitEffect();
        bonus = scoreBonus?.AddAndShowScore(this) ?? 0;
        OnHitCompleted();
    }

    /// <summary>Only the head starts a hold.</summary>
    protected override void OnHit(in Pointer pointer)
    {
        if (spriteLong != null && pointer.Hit?.Node == spriteLong.Node)
        {
            LogV2.Log($"Hit spriteLong: {spriteLong.Node.Name}");
            GoOnAfterInterrupt();
            return;
        }
        base.OnHit(pointer);
    }

    /// <summary>The template's colours, and for hold tiles those that the remote configuration gives.</summary>
    /// <returns>Whether the remote ones apply.</returns>
    protected bool UpdateColors()
    {
        if (spriteGradient == null) return false;
        spriteGradient.Refresh(SpriteGradient.DEFAULT);
        SetHoldColour(spriteGradient.GeInfoColorByName(SpriteGradient.DEFAULT)?.holdColor ?? Tint.White);
        if (tileType != Type.HOLD || ConfigManager.Instance.configsFrb?.defaultConfig.tileConfig is not { enable: true } remote
            || remote.GetHolderConfig() is not { Colors: { Count: > 0 } colours } scheme) return false;
        spriteGradient.SetColor(colours.Count > 1 ? colours[1] : spriteGradient.top, colours[0]);
        spriteGradient.Refresh("holder");
        SetHoldColour(scheme.HoldColor);
        return true;
    }

    /// <summary>The body gives way to the fever's look.</summary>
    protected virtual void ShowFeverLook()
    {
        var isFever = IsFeverLookShown;
        if (spriteLong != null) spriteLong.IsOn = !isFever;
        foreach (var blink in blinks) blink.Colour = (isFever ? blinkColor : Tint.White).WithAlpha(blink.Alpha);
    }

    /// <summary>How much of the fever's look and of the hold layer is played, 0 to 1.</summary>
    protected void SetMasks(float fever, float hold)
    {
        gradientFever?.SetPercentage(fever);
        gradientHold?.SetPercentage(hold);
    }

    private void SetHoldColour(Tint colour)
    {
        if (spriteHold != null) spriteHold.Colour = colour;
    }
}
