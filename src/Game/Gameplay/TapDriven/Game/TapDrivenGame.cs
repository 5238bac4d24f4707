using System.Collections;
using Game.Analytics;
using Game.Config;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Stage.Frame;
using Stage.Motions;
using Stage.Nodes;
using Stage.Routines;

namespace Game.Gameplay.TapDriven;

/// <summary>A game on the lanes of an earlier engine: where it stands, which note comes next, what a tap is worth, and how it goes on.</summary>
/// <remarks>Points and stars are in TapDrivenGame.Score.cs, and the way from the chart to the lanes in TapDrivenGame.Spawning.cs.</remarks>
public abstract partial class TapDrivenGame : Component
{
    private const float BeforeContinue = 0.5f;

    // What the scene's template brings.
    public TapDrivenField field = null!;

    /// <summary>What tells of the song until it begins.</summary>
    public Node? tilesContainer;
    public InfoTile? infoTile;
    public SpriteNumberGeneric? scoreDisplay;
    public MotionPlayer? animScoreDisplay;

    /// <summary>The song plays by itself, and nothing counts.</summary>
    public bool isListenThisSong;

    /// <summary>The loss was shown.</summary>
    public event Action? OnGameOver;

    public GameState CurrentState { get; set; }

    /// <summary>How often this game was taken up again.</summary>
    public int numContinue { get; private set; }

    protected static ChordaraGameplayData Data => ChordaraGameplayData.Instance;

    protected static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    /// <summary>How many notes are on the lanes when the song begins.</summary>
    protected abstract int FirstNotes { get; }

    /// <summary>For each continue the part of the player's best that has to be reached; none leaves only their number to count.</summary>
    protected abstract List<float>? PartsForContinue { get; }

    /// <summary>The player has gone to another window in the middle of the song.</summary>
    private bool isLeft;

    private static SongRun CurrentRun => SongRun.Current;

    /// <summary>Makes everything ready for the song's first tap.</summary>
    public void PrepareNewGame()
    {
        ResetGame();
        SpawnTiles();
    }

    public void ResetGame()
    {
        numContinue = 0;
        HideStars();
        MessageBus.Annouce(MessageBusType.ActionPhaseBG, 0);
        infoTile?.ShowSong();
        numTileGenerated = 0;
        isListenThisSong = false;
        // A run that has not begun has counted nothing.
        if (CurrentRun.HasStarted) Counter.Clear();
        Counter.totalTiles = Data.GetTotalNote();
        ShowScore();
        field.ResetForNewGame();
        if (tilesContainer != null) tilesContainer.IsOn = GlobalService.Instance.playmode == GAME_PLAY_MODE.NORMAL || ChordaraGameplayData.IsChallengeMode();
    }

    /// <summary>Lets the song play by itself, to be listened to.</summary>
    public void PlayAutoGame()
    {
        isListenThisSong = true;
        AnalyticsHelper.Instance.LogNormalAnalytic("Auto Play");
        field.startObj.Node.IsOn = false;
        OnStartGame(false);
    }

    public void StartGame() => CurrentState = GameState.Playing;

    public void PauseGame()
    {
        field.ForceStopSound();
        field.canTouch = false;
        CurrentState = GameState.Paused;
    }

    /// <summary>The song goes on with the next tap.</summary>
    public void AwaitTap()
    {
        CurrentState = GameState.Continue;
        field.CacheForContinue = true;
        field.canTouch = true;
    }

    public void TutorialGame() => CurrentState = GameState.Tutorial;

    /// <summary>The first tap, or the one that goes on after a loss or a pause.</summary>
    public void OnStartGame(bool isOnline)
    {
        if (isListenThisSong)
        {
            if (animScoreDisplay != null) animScoreDisplay.Node.IsOn = false;
            SetAutoPlayUI();
        }
        CurrentState = isListenThisSong ? GameState.AutoPlay : GameState.Playing;
        if (tilesContainer != null) tilesContainer.IsOn = false;
        // A song that is only listened to is no run: it counts for nothing.
        if (isListenThisSong) return;
        if (!CurrentRun.HasStarted) ReportStart(isOnline);
        CurrentRun.Start("first tile");
    }

    /// <summary>The player may go on: not too often, and not too far from the best result.</summary>
    public bool CanContinue()
    {
        if (CurrentState == GameState.AutoPlay) return false;
        if (PartsForContinue is not { } parts) return numContinue < (ConfigManager.Instance.configsFrb?.maxContinuePerGame ?? 0);
        LogV2.Log($"_score {Counter.score}");
        return numContinue < parts.Count && BestScore * parts[numContinue] <= Counter.score;
    }

    /// <param name="afterPausing">It was no loss, and counts for nothing.</param>
    public void ContinueGame(bool afterPausing)
    {
        if (!afterPausing)
        {
            numContinue++;
            CurrentRun.Revive();
        }
        BringBack();
        Run(C_RoutineContinueGame());
    }

    public int GetNumContinue() => numContinue;

    /// <summary>In diamonds; the first continue costs least.</summary>
    public int GetPriceForContinuePlaying() => (ConfigManager.Instance.configsFrb?.startingPriceToContinue ?? 0) * (numContinue + 1);

    /// <summary>Nothing can be tapped from now on.</summary>
    /// <param name="reason">As events name it.</param>
    public void ChangeStatusToGameOver(string reason)
    {
        field.canTouch = false;
        CurrentState = GameState.GameOver;
        CurrentRun.Lose(reason);
    }

    public void ProcessGameOverEvent()
    {
        OnGameOver?.Invoke();
        CurrentState = GameState.GameOver;
    }

    /// <summary>The lanes stand where the song goes on.</summary>
    protected virtual void BringBack() { }

    protected abstract void ReportStart(bool isOnline);

    protected override void Started() => field.Setup(this);

    protected override void Update()
    {
        field.OnProcessInputControl();
        if (CurrentState is not (GameState.Playing or GameState.AutoPlay)) return;
        if (!isListenThisSong) Counter.time_played += Time.RealDelta;
        field.ProcessUpdate();
    }

    /// <summary>Whoever comes back to the window goes on with a tap.</summary>
    protected override void Noticed(AppNotice notice)
    {
        // While the window is dragged no frame comes, but the song goes on.
        if (notice is AppNotice.FocusLost or AppNotice.HeldUp or AppNotice.Paused && field.canTouch && CurrentState is GameState.Playing or GameState.Paused)
        {
            isLeft = true;
            PauseGame();
        }
        if (notice is AppNotice.FocusGained or AppNotice.HeldUp or AppNotice.Resumed && isLeft)
        {
            isLeft = false;
            ContinueGame(afterPausing: true);
        }
    }

    private static void SetAutoPlayUI() => MessageBus.Annouce(MessageBusType.ActionPhaseBG, 5);

    private IEnumerator C_RoutineContinueGame()
    {
        yield return Wait.Seconds(BeforeContinue);
        AwaitTap();
        // Whoever only listens need not tap.
        if (isListenThisSong) OnStartGame(false);
    }
}
