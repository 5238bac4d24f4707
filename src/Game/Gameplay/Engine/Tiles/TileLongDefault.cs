using System.Collections;
using System.Numerics;
using Game.Charts;
using Game.Config;
using Stage.Device;
using Stage.Drawing;
using Stage.Frame;
using Stage.Nodes;
using Stage.Pointers;
using Stage.Routines;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>The long tile of the usual set: lit glass that fills from its foot, with a light under the finger.</summary>
public sealed partial class TileLongDefault : TileLong
{
    private const float PERCENT_FEVER = 0.295f;
    private const float SIZEY_FOR_FEVER = 15;
    private const float MarkerTime = 0.3f, MarkerSize = 3, TintTime = 0.2f, Fading = 0.2f, Played = 0.6f;

    /// <summary>One long note pulses at a time.</summary>
    public static bool isPlayingHaptic;

    /// <summary>The light that fills the tile.</summary>
    public SpriteRenderer spriteEffect = null!;

    /// <summary>The body as it is seen; the body's own sprite stays clear.</summary>
    public SpriteRenderer spriteLongSkin = null!;

    public SpriteRenderer spriteCircle = null!;

    /// <summary>Leads from the circle to the tile's end.</summary>
    public SpriteRenderer spriteLine = null!;

    /// <summary>Glows at the top of the light.</summary>
    public Node blinkEffect = null!;

    /// <summary>The mark under the finger.</summary>
    public Node effectTouch = null!;

    public Tint normalColor = Tint.White, perfectColor = Tint.White, nonPerfectColor = Tint.White;

    private float cacheScaleFactor;
    private float offsetY;
    private Vector2 touchScreen;
    private bool isPulsing, hasRemoteColours;
    private Glide marker = new(0);
    private Glide tint = new(1);
    private Glide light = new(0);
    private Tint tintFrom = Tint.White, tintTo = Tint.White;

    protected override void Created()
    {
        base.Created();
        effectTouch.IsOn = false;
        spriteEffect.Mode = SpriteMode.Sliced;
        showDebugLine = GMTool.isShowDebugLine;
    }

    public override void Setup(NoteData? note, float startX, float startY, float sizeX, float sizeY,
        float cameraSpeed, float currentScale, Node? syncPos, int index)
    {
        base.Setup(note, startX, startY, sizeX, sizeY, cameraSpeed, currentScale, syncPos, index);
        // Remote colours lie on the body, so then it is seen in place of its picture.
        hasRemoteColours = UpdateColors();
        spriteLong!.Colour = normalColor.WithAlpha(hasRemoteColours ? 1 : 0);
        spriteLongSkin.Alpha = 1;
        ShowFeverLook();
        marker.Set(0);
        light.Set(0);
        effectTouch.IsOn = false;
        tintFrom = tintTo = nonPerfectColor;
    }

    public override void SetSize(float sizeX, float sizeY)
    {
        base.SetSize(sizeX, sizeY);
        var before = spriteEffect.Size.X;
        spriteEffect.Fit(sizeX, spriteEffect.Size.Y);
        if (cacheScaleFactor == 0) cacheScaleFactor = spriteEffect.Size.X / before;
        blinkEffect.LocalScale = new Vector2(2 * cacheScaleFactor);
        spriteLine.Node.LocalScale = new Vector2(cacheScaleFactor, 1);
        blinkEffect.IsOn = false;
        spriteCircle.IsOn = spriteLine.IsOn = true;
        feverSprite?.Fit(sizeX, currentLength);
        scoreBonus?.SetDistantWithTop(2);
        if (GamePlayCore.GetInstance(false)?.tileProvider?.GetLongSpriteRand() is { } other) spriteLongSkin.Sprite = other;
    }

    public override void SetLengthSpriteLong(float length)
    {
        base.SetLengthSpriteLong(length);
        offsetY = tileSizeY / 3;
        spriteCircle.Node.LocalPosition = new Vector3(0, tileSizeY / 2, 0);
        LayLine(tileSizeY / 2 + spriteCircle.Size.Y / 2);
        spriteEffect.IsOn = false;
        feverSprite?.Fit(tileSizeX, length);
        spriteLongSkin.Fit(tileSizeX, length);
        spriteHold?.Fit(tileSizeX, length);
    }

    public override void Hit(Vector2 position)
    {
        base.Hit(position);
        if (!isHit || isPlayingHaptic || !ConfigManager.Instance.UseLongNoteHaptic) return;
        isPlayingHaptic = isPulsing = true;
        Run(Pulse());
    }

    public override void DoHitEffect(Vector2 position)
    {
        StartFill(position);
        touchScreen = posScreen;
        blinkEffect.IsOn = effectTouch.IsOn = true;
        // The mark takes its place.
        spriteCircle.IsOn = false;
        marker.To(MarkerSize, MarkerTime);
        light.Set(0);
        light.To(1, 0.08f);
    }

    public override void PointerUp(in Pointer pointer)
    {
        base.PointerUp(pointer);
        if (!isHit || shouldUpdateEffect || !isPlayingHaptic) return;
        Haptics.StopAll();
        isPlayingHaptic = false;
    }

    public override void EndHitEffect()
    {
        base.EndHitEffect();
        blinkEffect.IsOn = false;
        marker.To(0, MarkerTime);
    }

    public override void CompleteTile()
    {
        light.To(0, Fading);
        spriteCircle.IsOn = spriteLine.IsOn = false;
        UpdateColors();
        spriteLong!.Alpha = 0;
        base.CompleteTile();
        if (IsFeverLookShown) SetMasks(1, 1);
    }

    public override float GetCompletePercent() => FillPercent;

    public override void LoseEffect() => (hasRemoteColours ? spriteLong! : spriteLongSkin).Blink();

    public override void OnFeverModeActivate(Message message)
    {
        base.OnFeverModeActivate(message);
        if (!ignoreFeverMess && feverSprite != null) ShowFeverLook();
    }

    public override void ChangeColorTileEffectByHitStatus(HitPrecision status)
    {
        base.ChangeColorTileEffectByHitStatus(status);
        tintFrom = FillTint;
        tintTo = status == HitPrecision.PERFECT ? perfectColor : nonPerfectColor;
        tint.Set(0);
        tint.To(1, TintTime);
    }

    /// <summary>The mark stays under the finger; the light keeps to the place of the press.</summary>
    protected override void Follow(Vector2 screen) => touchScreen = screen;

    protected override void Destroyed()
    {
        base.Destroyed();
        // Its routine ends with it, and the next song's tiles would wait for that for ever.
        if (isPulsing) isPlayingHaptic = false;
    }

    protected override void ShowFeverLook()
    {
        base.ShowFeverLook();
        spriteLongSkin.IsOn = !IsFeverLookShown && !hasRemoteColours;
    }

    protected override void DoUpdateHitEffect()
    {
        var top = GetYTop();
        var point = FingerPoint;
        var place = Node.Position;
        var end = point.Y + distanFillNoteWithTouch;
        blinkEffect.Position = new Vector3(place.X, Math.Min(end, top), 0);
        var height = end - place.Y;
        if (height > 0)
        {
            // A long frame may carry the finger past the end.
            spriteEffect.Fit(tileSizeX, Math.Min(height, currentLength));
            LayLine(height);
            if (IsFeverLookShown)
                SetMasks((height - distanFillNoteWithTouch - Math.Max(0, height / SIZEY_FOR_FEVER - 1) * distanFillNoteWithTouch) / currentLength,
                    (height - distanFillNoteWithTouch) / height * PERCENT_FEVER);
        }
        lastUpdatePos = point with { Y = end };
        if (top <= end) CompleteTile();
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        if (!isHit) return;
        var seen = light.Now;
        spriteEffect.IsOn = seen > 0;
        spriteEffect.Colour = FillTint.WithAlpha(seen);
        if (isComplete) spriteLongSkin.Alpha = Played + (1 - Played) * seen;
        if (effectTouch.IsOn) ShowMarker();
    }

    /// <summary>The light came to the top and fades.</summary>
    private bool isComplete => light.End == 0;

    private Tint FillTint => Tint.Lerp(tintFrom, tintTo, tint.Now);

    /// <summary>The line leads from a height to near the tile's end.</summary>
    private void LayLine(float from)
    {
        var length = currentLength - offsetY - from;
        spriteLine.IsOn = length > 0;
        spriteLine.Node.LocalPosition = new Vector3(0, from, 0);
        spriteLine.Size = spriteLine.Size with { Y = Math.Max(0, length) };
    }

    /// <summary>It grows under the finger, breathes while it stays and shrinks when it leaves.</summary>
    private void ShowMarker()
    {
        var size = marker.Now;
        effectTouch.IsOn = size > 0 || !marker.IsOver;
        effectTouch.Position = new Vector3(Node.Position.X, ToWorld(touchScreen).Y, 0);
        effectTouch.LocalScale = new Vector2(size * (1 + 0.05f * MathF.Sin((float)(Time.Now * 9 % Math.Tau))));
    }

    private IEnumerator Pulse()
    {
        var (intensity, sharpness, interval) = ConfigManager.Instance.configsFrb?.GetLongNoteHapticSetting() ?? (0.4f, 0, 0.1f);
        do
        {
            yield return Wait.Seconds(interval);
            Haptics.Play(intensity, sharpness);
        } while (isPlayingHaptic);
        isPulsing = false;
    }
}
