using System.Numerics;
using Game.Charts;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>A note whose tap plays its part of the music. It comes from a pool and lies in a field measured in pixels.</summary>
public class NoteBase : Component
{
    public const int TapHeight = 480;
    protected const int HoldReach = 700;

    /// <summary>The scene that is played in.</summary>
    public static INoteField Field { get; set; } = null!;

    // Parts that the template brings.
    public SpriteRenderer spriteRenderer = null!;
    public Sprite? pressNoteSimple, onNoteSimple;
    public SpriteRenderer? lineSprite;
    /// <summary>The mark of a friend who came this far.</summary>
    public SpriteRenderer? avatarMarker;
    public BoxCollider? box;
    public bool hideLineNoteWhenBestScore;
    public bool isLongNote, isBonus;

    /// <summary>The other half of a dual note.</summary>
    public NoteBase? dual_note_referen;
    public NoteData? data;
    public TouchCover? touchCover;
    public Node? poolRoot;
    public int tileIndex, indexColumn, height, coffLoop, globalIndex;

    /// <summary>From its foot to the place that is to be on the line when it is tapped.</summary>
    public float centerNotePos;
    public bool isClickable = true;
    public bool isFinish, isSilentNote, isNotSyncNote;
    public float distanTouchFalse;

    /// <summary>Where it belongs by its time alone. It stands as much higher as the player taps.</summary>
    public Vector2 posNative;

    public Node tf => Node;

    public int GlobalIndex { get => globalIndex; set => globalIndex = value; }

    protected static bool PlaysItself => GameConsts.isPlayAuto || Field.IsListenThisSong;

    protected static GameConfigModel Config => ConfigManager.Tuning;

    /// <summary>Where a note of the current song belongs by its time alone.</summary>
    /// <param name="start">Of its round.</param>
    public static float HeightOf(NoteData note, float start)
    {
        var song = GlobalService.Instance.CurrentSongPlay!;
        return start + Field.FixStartHeight + note.timeAppear * song.beginDistanceBySecond + song.addExtraDistance + Config.ANDROID_ADD_DISTANCE;
    }

    public void SetupInPool(Node rootPool)
    {
        poolRoot = rootPool;
        Reset();
    }

    public virtual void Setup(NoteData data, Vector3 spawnPos, int coffLoop, int tileIndex, int column, bool isSilentNote)
    {
        (this.data, this.coffLoop, this.tileIndex, indexColumn, this.isSilentNote) = (data, coffLoop, tileIndex, column, isSilentNote);
        distanTouchFalse = Field.DistanTouchFalse;
        centerNotePos = Config.NOTE_CENTER;
        Node.SetParent(Field.LineRoot);
        Node.LocalScale = Vector2.One;
        posNative = new Vector2(Field.TileWidth * column, HeightOf(data, spawnPos.Y));
        Node.LocalPosition = new Vector3(posNative.X, posNative.Y + distanTouchFalse, 0);
        height = isLongNote ? (int)(data.duration * GlobalService.Instance.CurrentSongPlay!.beginDistanceBySecond) : TapHeight;
        SetReach();
        if (avatarMarker != null) avatarMarker.IsOn = !isLongNote && !isBonus && Field.CanAddAvatarToNextNotes(this);
    }

    /// <summary>Goes back to its pool as it came.</summary>
    public virtual void Reset()
    {
        if (poolRoot != null) Node.SetParent(poolRoot);
        Node.LocalScale = Vector2.One;
        Node.LocalPosition = default;
        isClickable = true;
        isFinish = isSilentNote = false;
        dual_note_referen = null;
        touchCover = null;
    }

    public virtual void Press(TouchCover? touchCover, int mode, Camera2D? camera) { }

    public virtual void OnKeepTouch() { }

    public virtual void OnReleaseTouch() { }

    public virtual void EffectWhenFinish() { }

    /// <summary>How far above its foot the line may be before the note counts as passed.</summary>
    public virtual float GetDistanceAcceptPass() => TapHeight;

    public virtual void FadeOut(float fadeDuration) => spriteRenderer.FadeTo(0, fadeDuration);

    public bool IsClickable() => isClickable;

    public bool GetFinish() => isFinish;

    public void ResetClickable() => isClickable = true;

    public Node GetTf() => Node;

    public void RefeshUI() => spriteRenderer.Sprite = onNoteSimple;

    public float GetTopHeightForPass() => Node.LocalPosition.Y + (PlaysItself ? -300 : GetDistanceAcceptPass());

    public float GetTopHeightForReset() => Node.LocalPosition.Y + height + 400;

    /// <inheritdoc cref="PerfectControl.StatusOf"/>
    public int GetModePerfect(Vector3 perfectPos, Vector3 pressPos) =>
        PerfectControl.StatusOf(perfectPos.Y, pressPos.Y, Node.LocalPosition.Y + centerNotePos);

    /// <summary>Takes the first tap, and tells the scene how good it was; false for any other.</summary>
    protected bool Take(TouchCover? touch, int mode, Camera2D? camera)
    {
        if (!isClickable) return false;
        isClickable = false;
        isFinish = true;
        touchCover = touch;
        Report(touch, camera);
        if (GameConsts.isPlayAuto) mode = PerfectControl.Perfect;
        Field.TappedNote(mode);
        Field.IncreaseAndShowScore(mode, 1);
        return true;
    }

    /// <summary>What every tap tells the scene: where it was, that it counts, and which music it plays.</summary>
    private void Report(TouchCover? touch, Camera2D? camera)
    {
        if (avatarMarker is { IsOn: true }) AudioEffectManager.Instance.PlayEffectAddAvatar();
        if (!isNotSyncNote) Field.IncreasePressSuccessSync(this, touch != null && camera != null ? camera.ScreenToWorld(touch.position) : Node.Position);
        if (isSilentNote) return;
        Field.IncreasePressSuccess(this);
        Field.PlaySound(data!, data!.timeAppear, data.timeKeepSong, ChordaraGameplayData.Instance.Speed);
        Field.NoteTouch(true, false);
    }

    private void SetReach()
    {
        if (box == null) return;
        var speed = Field.SpeedSoundTrack;
        float reach = isLongNote
            ? speed > 0 ? HoldReach + 100 + Math.Min((speed - 1) * 240, 240) : HoldReach
            : TapHeight + 200 + Math.Min((Math.Max(speed, 1) - 1) * 240, 240);
        box.Size = new Vector2(Field.TileWidth, reach);
        box.Offset = box.Size / 2;
    }
}
