using System.Numerics;
using Game.Charts;
using Game.Gameplay.Engine;
using Stage.Drawing;
using Stage.Motions;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>A note to be held: its light grows with the field's way until it has the note's height.</summary>
public class NoteMultiSyncOp3 : NoteBase
{
    public const int MAX_COLLIDER_ADDITIONAL_SIZE = 240, TOP_SIZE = 30;

    private const int LeastHeld = 380, AboveTouch = 190;
    private const float PointTime = 0.3f, Done = 0.25f, LineEnds = 380;

    private static readonly Dictionary<int, string> scoreTexts = new(100);

    // Parts that the template brings.
    /// <summary>The light from the note's foot to the height that was held.</summary>
    public SpriteRenderer? tail;
    public Node? active;
    public MotionPlayer? blink;
    public Node? touchKeepEffect;
    public SpriteRenderer? firstDigit, secondDigit;
    public Sprite[] digits = [];

    public float cacheYHeight;
    public bool isMoveComplete, isActiveAuto, isActive;
    public int score;

    public NoteMultiSyncOp3() => isLongNote = true;

    public static string GetScoreText(int score) =>
        scoreTexts.TryGetValue(score, out var text) ? text : scoreTexts[score] = $"+{score}";

    public override void Setup(NoteData data, Vector3 spawnPos, int coffLoop, int tileIndex, int column, bool isSilentNote)
    {
        base.Setup(data, spawnPos, coffLoop, tileIndex, column, isSilentNote);
        score = Math.Max(1, (int)(data.duration / PointTime));
        SetUpTileUI(1);
    }

    public override void Press(TouchCover? touchCover, int mode, Camera2D? camera)
    {
        // Whatever is held of it, it was not missed.
        if (!Take(touchCover, mode, camera)) return;
        if (touchCover != null) Field.CacheTouchForNote(touchCover, this);
        var from = touchCover != null && camera != null ? camera.ScreenToWorld(touchCover.position) : Node.Position;
        OnShowUIWhenPress(Field.LineRoot.ToLocal(new Vector2(from.X, from.Y)));
        ActiveNotes();
    }

    /// <summary>The light starts a little above the finger.</summary>
    public void OnShowUIWhenPress(Vector2 touchPos)
    {
        cacheYHeight = Math.Clamp(touchPos.Y + AboveTouch - Node.LocalPosition.Y, LeastHeld, Math.Max(height, LeastHeld));
        SetupActiveHeight();
        OnShowUIWhenPressSub();
    }

    public void ActiveNotes()
    {
        if (isActive) return;
        isActive = true;
        isActiveAuto = PlaysItself;
        if (active != null) active.IsOn = true;
        if (touchKeepEffect != null) touchKeepEffect.IsOn = true;
        blink?.Play("Blink");
    }

    public override void OnKeepTouch()
    {
        if (!isActive || isMoveComplete) return;
        cacheYHeight = Math.Min(cacheYHeight + Field.CacheDeltaMove / Field.Scale, height);
        SetupActiveHeight();
        if (cacheYHeight >= height) Complete();
    }

    /// <summary>The finger left, or the note is complete: the light stays as it is.</summary>
    public void OnKeepTouchEnd()
    {
        isActive = isActiveAuto = false;
        if (touchKeepEffect != null) touchKeepEffect.IsOn = false;
        blink?.Stop();
        OnKeepTouchEndSub();
    }

    public override void OnReleaseTouch()
    {
        if (!isMoveComplete) OnKeepTouchEnd();
    }

    public override void EffectWhenFinish()
    {
        spriteRenderer.Alpha = Done;
        if (tail != null) tail.Alpha = Done;
        EffectWhenFinishSub();
    }

    public override float GetDistanceAcceptPass() => HoldReach;

    public bool IsMoveCompleted() => isMoveComplete;

    public void SetupActiveHeight() => ActiveTouchUI(cacheYHeight);

    public void SetTextNumScore(int score)
    {
        if (firstDigit == null || secondDigit == null || digits.Length < 10) return;
        firstDigit.IsOn = true;
        secondDigit.IsOn = score >= 10;
        firstDigit.Sprite = digits[score >= 10 ? score / 10 % 10 : score];
        secondDigit.Sprite = digits[score % 10];
    }

    public override void Reset()
    {
        base.Reset();
        isMoveComplete = isActive = isActiveAuto = false;
        cacheYHeight = 0;
        spriteRenderer.Alpha = 1;
        if (tail != null) tail.Alpha = 1;
        if (active != null) active.IsOn = false;
        if (touchKeepEffect != null) touchKeepEffect.IsOn = false;
        if (firstDigit != null) firstDigit.IsOn = false;
        if (secondDigit != null) secondDigit.IsOn = false;
    }

    // What a theme's own look changes.
    public virtual void SetUpTileUI(float scale)
    {
        Stretch(spriteRenderer, height * scale);
        if (lineSprite != null) Stretch(lineSprite, height * scale - LineEnds);
    }

    /// <summary>Another note needs the room above.</summary>
    public virtual void ForceCut(int newHeight)
    {
        height = newHeight;
        SetUpTileUI(1);
        ForceCutSub(1);
    }

    public virtual void ForceCutSub(float scale) { }

    public virtual void OnShowUIWhenPressSub() { }

    public virtual void ActiveTouchUI(float heightActive)
    {
        if (tail != null) Stretch(tail, heightActive);
    }

    public virtual void OnKeepTouchEndSub() { }

    public virtual void EffectWhenFinishSub() { }

    protected override void Update()
    {
        if (isActiveAuto) OnKeepTouch();
    }

    /// <summary>Draws a picture from the note's foot up to this height.</summary>
    protected static void Stretch(SpriteRenderer part, float pixels) => part.Size = new Vector2(part.Size.X, pixels / 100);

    private void Complete()
    {
        isMoveComplete = true;
        score = Math.Max(1, (int)MathF.Round(height / (float)TapHeight) - 1);
        SetTextNumScore(score);
        Field.IncreaseAndShowScore(PerfectControl.Normal, score);
        OnKeepTouchEnd();
        EffectWhenFinish();
        Field.UpdateNewPointInProgressShowFriend();
    }
}
