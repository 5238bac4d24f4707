using Game.Charts;
using Game.Config;
using Game.Content;
using Game.Profile;
using Stage.Nodes;
using Stage.Sound;
using Stage.World;

namespace Game.Gameplay.Engine;

/// <summary>The tile engine: plays one song's notes as tiles on four lanes, in time with its music, and judges every press.</summary>
/// <remarks>
/// What it raises is in GamePlayCore.Events.cs and how a song is put in in GamePlayCore.Setup.cs. A frame runs as
/// GamePlayCore.Frame.cs says; what moves the engine from start to end is in GamePlayCore.Lifecycle.cs.
/// </remarks>
public sealed partial class GamePlayCore : SingletonMono<GamePlayCore>, ICheckHitTile
{
    public const int MAX_LANE = 4;
    public const float SCALE_NUMBER = 0.8421f;
    public const float DEFAULT_HIT_SCALE = 1.5f;
    public const float DEFAULT_X_SIZE = 2.55f;
    public const float BIG_TILE_OFFSET = ScrollMap.BigTileLead;
    public const string PITCH_1 = "pitch";

    // What the scene brings. The line, the edges and the collider behind the lanes stand below the camera and travel with it.
    public Camera2D? cam;
    public AudioSource? source;
    public ITileProvider? tileProvider;
    /// <summary>The line at which a note is due, and the mark by which presses are graded.</summary>
    public Node? syncLine, perfectLine;
    public Node? left, right, top, bottom;
    public BoxCollider? backCollider;
    /// <summary>Shown where a tap resumes the song; its parent is switched on and off.</summary>
    public SpriteRenderer? noteResume;
    /// <summary>Tiles that stand beside the lanes from the start.</summary>
    public List<TileBase> tiles = [];
    public ShieldActivation? shield;
    public FeverModeController? fever;
    public ChangeSyncLineBaseOnTouch? changeSyncLine;
    /// <summary>Shown only in the forced first tutorial.</summary>
    public Node? tutorialObj;
    /// <summary>The edges of the lanes follow the camera's view.</summary>
    public bool autoCalculateAnchors = true;
    public int countMaxActiveTiles = 18;

    // The chart.
    public List<NoteData>? noteDatas;
    public List<NoteData>? noteDatasTutorial;
    /// <summary>The one of the two that is being played.</summary>
    public List<NoteData>? curListNote;
    public int indexCurrentNote;
    public int firstOrderNode;

    /// <summary>The tiles on the lanes, in the order of their notes.</summary>
    public readonly List<TileBase> activeTiles = [];

    public float tileSizeX;
    public float tileSizeY;

    // Where the run is.
    public SongRun run = SongRun.Current;
    public bool isPlaying => run.State == RunState.Playing;
    public bool isEnded => run.IsOver;
    public bool isPausedByInterupt => run.State == RunState.AwaitingTap;
    public bool noteStartClicked => run.HasStarted;
    public bool isEndLastTile;
    public bool justFinishContinue;
    /// <summary>Lessons hold taps back.</summary>
    public bool lockTap;
    public bool isTutorialDone;
    public bool isAutoplay;
    public int currentLoop;
    public int nextLoop, nextStar;
    /// <summary>Real time of the last loss.</summary>
    public double timeDie;
    public TileBase? lastDieTile;

    /// <summary>Shields are in use in this run, whether or not the player is in a test of them.</summary>
    public bool abtestShield;
    public bool newShieldGameplay;
    public bool useMusicalization;
    public bool removeTileSameLane;
    public bool checkOverlapped;
    public bool isChangePitch;
    public TutorialFlowConfig? tutorialFlow;
    public IGameScene? gamePlaySceneController;

    /// <summary>Filled by the checkpoint's start tile, raised by the scene once the checkpoint's score is known.</summary>
    public Action<CheckpointDataModel?>? OnCalculateCheckpointComplete;

    /// <summary>What is reported of the song being heard.</summary>
    public Session? session;

    /// <summary>The tiles that leave the screen in this frame.</summary>
    private readonly List<TileBase> temp = [];
    private float currentScale = 1;
    private bool realSongChangePitch;
    private bool firstHit;
    private bool didFirstStartProcessed;

    /// <summary>The engine of the field that a node belongs to; another song's may still be closing.</summary>
    public static GamePlayCore Of(Node node) => node.GetAbove<GamePlayCore>() ?? Instance;

    public int MaxActiveTiles => countMaxActiveTiles;

    public float TileSizeXForScale => 0.955f * tileSizeX;

    public float TileSizeYForScale => tileSizeY;

    /// <summary>How many times as fast as recorded the song is played.</summary>
    public float CurrentScale
    {
        get => currentScale;
        set
        {
            currentScale = value;
            OnChangeCurrentScale(value);
        }
    }

    public bool IsSkipping { get; private set; }

    /// <summary>Set by the scene: advertising may show during the start.</summary>
    public bool ShowBannerWhenStart { get; set; }

    public bool IsUsedSongHaveStartEndTime { get; private set; }

    public bool IsInFeverMode() => fever is { isInfeverMode: true };

    public bool isActiveShield() => abtestShield && shield is { IsShieldActive: true };

    public bool IsPausedByInterupt() => isPausedByInterupt;

    public bool IsFirstLoop() => currentLoop < 1;

    public bool IsReviveTileShowing() => gamePlaySceneController is { IsReviveTileShowing: true };

    public bool CanShowBanner() => PlayerDataService.Instance.isTutorialDone && (IsReviveTileShowing() || ShowBannerWhenStart);

    public void ReloadTileSet() => gamePlaySceneController?.ReloadTileSet();

    /// <summary>A video has paid for a revive: the next tap opens with a shield.</summary>
    public void JustFinishRewardAd() => justFinishContinue = true;

    public void HideShieldGameplay() => shield?.HideShieldUI();

    /// <summary>Asks whether to leave the song, when shields are in use.</summary>
    public void ShowQuitShield()
    {
        // A challenge counts no shields, but has the same way out.
        if (abtestShield || shield is { exitBtn: { IsInteractable: true, Node.IsVisible: true } }) shield?.QuitGameplay();
    }

    internal void CheckFeverModeCond() => fever?.CheckFeverModeCondition(Counter.current_perfect_streak);

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    /// <summary>The song with the speeds of its chart.</summary>
    private ConfigSongDataItem? ChartedSong => run.Charted(Song);

    /// <summary>The first tutorial goes in phases, and this player is still in it.</summary>
    private bool IsInPhasedTutorial => tutorialFlow is { phases: true } && !PlayerDataService.Instance.isTutorialDone;
}
