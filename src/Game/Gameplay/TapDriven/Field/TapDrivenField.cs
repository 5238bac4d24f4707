using System.Numerics;
using Game.Charts;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Profile;
using Stage.Drawing;
using Stage.Nodes;
using Stage.World;

namespace Game.Gameplay.TapDriven;

/// <summary>The lanes of the earlier engines: their notes, the fingers on them, and how they run. Lengths are pixels.</summary>
/// <remarks>
/// The notes come and go in TapDrivenField.Pools.cs; .Touches.cs finds what a finger hit, .Counting.cs follows the song from note to
/// note, .Frame.cs moves the lanes, and .Losses.cs shows what went wrong. EarlierScenes builds them.
/// </remarks>
public abstract partial class TapDrivenField : Component, INoteField
{
    /// <summary>Width by height of the screen for which lengths are given.</summary>
    private const float screenRatioDefault = 0.5625f;

    private const float UnitsPerPixel = 0.01f;

    // What the scene's template brings.
    public Camera2D noteCamera = null!;
    public Node poolRoot = null!, lineRoot = null!;

    /// <summary>The line by which taps are graded, and its picture.</summary>
    public Node perfectRoot = null!;
    public SpriteRenderer? perfectImage;
    public NoteStartSyncOp3 startObj = null!;
    public ChordaraSoundControlSyncOp3 audio1 = null!;

    /// <summary>Sparks for a perfect tap, one for each lane.</summary>
    public Particles[] effectPerfect = [];
    public NoteTouchEffectManagement? noteTouchEffect;

    /// <summary>Says how good each tap was.</summary>
    public PerfectControl? words;

    /// <summary>Notes can be tapped: the song is there, and nothing has gone wrong.</summary>
    public bool gameStarted, canTouch;

    /// <summary>Every tap that hits is perfect.</summary>
    public bool offPerfect;

    /// <summary>The notes on the lanes, in the order in which they came.</summary>
    public readonly List<NoteBase> listNoteActive = new(200);

    /// <summary>With 3 for a perfect tap, 2 for a good one, 1 for any other.</summary>
    public static event Action<int>? onTappedNote;

    /// <summary>The song is lost, and the player is about to be shown why.</summary>
    public static event Action? onMiss;

    public TapDrivenGame gameplay { get; private set; } = null!;

    /// <summary>A lane's width.</summary>
    public virtual float TileWidth => NoteLook.LanePixels;

    public Node LineRoot => lineRoot;

    /// <summary>How high above the place of a round's start its first note could lie.</summary>
    public int FixStartHeight => 1140;

    public float Scale { get; private set; } = 1;

    public float CacheDeltaMove { get; private set; }

    public float SpeedSoundTrack => Data.GetSpeedSoundTrack();

    public bool CacheForContinue { get; set; }

    public bool IsListenThisSong => gameplay.isListenThisSong;

    /// <summary>How much higher than by their time alone the coming notes stand.</summary>
    public virtual float DistanTouchFalse => 0;

    /// <summary>New notes appear no lower than this.</summary>
    public virtual float LowestFree => GetTopPositionY();

    protected static ChordaraGameplayData Data => ChordaraGameplayData.Instance;

    protected static GameConfigModel Config => ConfigManager.Tuning;

    protected static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    public virtual void Setup(TapDrivenGame gameplay)
    {
        this.gameplay = gameplay;
        CreateTilesInStart();
        startObj.Node.SetParent(lineRoot);
        startObj.Node.LocalScale = Vector2.One;
        startObj.Node.LocalPosition = new Vector3(TileWidth * Random.Shared.Next(4), -240, 0);
        LogV2.Log($"MODE: {GlobalService.Instance.playmode}");
        startObj.ResetForNewGame();
    }

    /// <summary>Empties the lanes and puts everything back to the song's start.</summary>
    public virtual void ResetForNewGame()
    {
        ResetFriends();
        SetupInGameData();
        CameraY = 0;
        startObj.ResetForNewGame();
        foreach (var note in listNoteActive) PushToPool(note);
        listNoteActive.Clear();
        countedNotes.Clear();
        fingers.Clear();
        noteTouchEffect?.OnGameReset();
    }

    public float GetTopPositionY() => CameraY + noteCamera.HalfHeight / UnitsPerPixel;

    public Vector3 GetBottomPosition() => new(4 * TileWidth, CameraY - noteCamera.HalfHeight / UnitsPerPixel, 0);

    /// <summary>The line, as the notes measure it.</summary>
    public Vector3 GetPerfectLocation() => ToLanes(perfectRoot.Position);

    /// <summary>Where a finger touches the lanes.</summary>
    public Vector3 GetRootPositionHit(TouchCover touch) => ToLanes(noteCamera.ScreenToWorld(touch.position));

    // What the notes ask for.
    public void PlaySound(NoteData note, float fromTime, float timeKeepSong, float speed) =>
        audio1.PlaySound(note, fromTime + Config.AUDIO_DELAY_PLAY, timeKeepSong, speed);

    public void PlaySoundStart() => audio1.ResetOnStart();

    public void ForceStopSound() => audio1.ForceStopSound();

    public void FadeOutSound() => audio1.FadeOutMusic();

    public void TappedNote(int mode)
    {
        onTappedNote?.Invoke(mode);
        if (!IsListenThisSong) words?.ShowStatus(mode);
    }

    public void IncreaseAndShowScore(int mode, int score) => gameplay.IncreaseAndShowScore(mode, score);

    public void OnStartGame(bool isOnline) => gameplay.OnStartGame(isOnline);

    public void NoteTouch(bool touchOn, bool endRoundMidi) => Data.NoteTouch(touchOn, endRoundMidi);

    public void NoteTouch(Vector3 position, int tileIndex, bool isLongNote) => Data.NoteTouch(position, tileIndex, isLongNote);

    public void NoteEnded(int tileIndex) => Data.NoteEnded(tileIndex);

    /// <summary>Where the note is tapped, for an engine that follows the player's hand.</summary>
    public virtual void IncreasePressSuccessSync(NoteBase note, Vector3 worldPosition) { }

    protected override void Created()
    {
        NoteBase.Field = this;
        Scale = screenRatioDefault / ((float)Screen.Width / Screen.Height);
    }

    protected override void Enabled() => GlobalService.Instance.isGamePlay = true;

    protected override void Disabled() => GlobalService.Instance.isGamePlay = GlobalService.Instance.isInTutorialNewUser = false;

    protected Vector3 ToLanes(Vector3 world) => new(lineRoot.ToLocal(new Vector2(world.X, world.Y)), 0);

    /// <summary>The middle of what is seen.</summary>
    protected float CameraY
    {
        get => noteCamera.Node.LocalPosition.Y / UnitsPerPixel;
        set => noteCamera.Node.LocalPosition = noteCamera.Node.LocalPosition with { Y = value * UnitsPerPixel };
    }

    private void SetupInGameData()
    {
        audio1.Setup();
        ChordaraNativeAudio.Instance.SetChangePitch(Song is { isChangePitch: true });
        PlacePerfectImage();
        Data.ResetNewGame();
        var (config, shape) = (Config, Scale);
        var isShown = config.PERPECT_MODE && !offPerfect;
        perfectRoot.IsOn = isShown;
        perfectRoot.LocalPosition = perfectRoot.LocalPosition with { Y = shape * config.PERPECT_LOCATION * UnitsPerPixel };
        if (perfectImage != null)
        {
            perfectImage.Node.IsOn = isShown && config.PERPECT_LINE;
            perfectImage.Node.LocalPosition = perfectImage.Node.LocalPosition with { Y = shape * config.PERPECT_LOCATION_Y_SPRITE * UnitsPerPixel };
        }
        audio1.ResetOnStart();
    }

    /// <summary>The theme brings a picture of the line, once.</summary>
    private void PlacePerfectImage()
    {
        if (Data.currentThemes?.perfectImg is not { } picture || picture == perfectImage) return;
        perfectImage = picture;
        picture.Node.SetParent(perfectRoot);
        picture.Node.LocalPosition = picture.Node.LocalPosition with { X = 0 };
    }
}
