using Game.Analytics;
using Game.App;
using Game.Config;
using Game.Cosmetics;
using Game.Gameplay.Engine;
using Game.Gameplay.Scene;
using Game.Profile;
using Game.Results;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Gameplay.TapDriven;

/// <summary>Leads through a game of an earlier engine: the song is loaded, played, taken up again after a loss, and its result told.</summary>
/// <remarks>Loading is in MainGameSceneControllerSyncOp3.Loading.cs.</remarks>
public partial class MainGameSceneControllerSyncOp3 : SSController, ICountHits
{
    /// <summary>Where a developer's choice of a theme stands.</summary>
    public const string ThemeChoice = "phasethemes";

    private const float CoverSeconds = 0.2f;

    // What the scene's template brings.
    public TapDrivenGame gamelogic = null!;
    public LevelLoader levelLoader = null!;

    /// <summary>Travels with the lanes, and holds what lies behind them.</summary>
    public Node themesParent = null!;

    /// <summary>The offer that follows a loss; without one it is that of today's game.</summary>
    public string continuePopup = "";

    /// <summary>Offers the pack of a song that is only tried.</summary>
    public TrialThemesCtrl trial = null!;

    int[] ICountHits.Hits => [Counter.pefect, Counter.good, Counter.bad, Counter.miss];

    protected TapDrivenField Field => gamelogic.field;

    private static ConfigSongDataItem? Song => GlobalService.Instance.CurrentSongPlay;

    /// <param name="data">"continue" goes on with the song as after a pause.</param>
    public override void OnSet(object? data)
    {
        InitThemes();
        if (data is "continue") ContinueGame(true);
        SSSceneManager.Instance?.DestroyInactiveScenes(Node.Name);
        PlayerDataService.Instance.UpdateRealRewardAdsWhenPlaySong();
    }

    /// <summary>The theme that a developer has chosen for these engines.</summary>
    public static string GMThemesChange() => Preferences.GetInt(ThemeChoice) switch { 1 => "PIANO_THEMES", 2 => "ROCK_THEMES", 3 => "BLUE_SKY", _ => "NORMAL" };

    /// <summary>Puts the chosen theme behind the lanes, or the usual one.</summary>
    public void InitThemes()
    {
        var name = ThemeTemplates.Folder + GlobalService.Instance.actionPhaseThemes;
        var theme = Templates.Create(Templates.Has(name) ? name : ThemeTemplates.Folder + "DEFAULT", themesParent);
        var controller = theme.Get<ActionPhaseBGMainGameController>()!;
        ChordaraGameplayData.Instance.currentThemes = controller;
        controller.music = Node.GetBelow<MixerPlayer>()?.Source;
        if (controller.place is { } place) place.Source = controller.music;
        if (theme.GetBelow<EffectTouchPopularController>() is { } lights) lights.myCam = Field.noteCamera;
        LogV2.Log(theme.Name);
        MessageBus.Annouce(MessageBusType.finishInitThemes);
    }

    public virtual void StartNewGame()
    {
        LogV2.Log("StartNewGame");
        if (currentState == UIState.TransitioningToGamePlay) return;
        ChangeState(UIState.TransitioningToGamePlay);
        SongRun.Current.Reach(RunMoment.Ready);
        if (IsTrial) trial.ActiveTrialTheme();
        gamelogic.PrepareNewGame();
        Field.gameStarted = Field.canTouch = true;
        levelLoader.Hide();
    }

    public void ContinueGame(bool afterPause)
    {
        SceneManager.Instance.sceneLocation = SceneLocationForAnalytics.gameplay;
        Field.canTouch = true;
        gamelogic.ContinueGame(afterPause);
    }

    public void EndGame() => EndGame("user_failed");

    /// <summary>The player may think of leaving at any time.</summary>
    public override void OnKeyBack()
    {
        if (trial.IsOffering)
        {
            trial.ReturnSongList();
            return;
        }
        if (currentState != UIState.TransitioningToGamePlay || gamelogic.CurrentState == GameState.GameOver) return;
        var wasPlaying = gamelogic.CurrentState is GameState.Playing or GameState.AutoPlay;
        var isLeaving = false;
        Field.canTouch = false;
        Field.ForceStopSound();
        if (wasPlaying) gamelogic.PauseGame();
        QuitQuestion.Open(() => isLeaving = true, () =>
        {
            if (isLeaving) EndGame("user_quit");
            else if (wasPlaying) ContinueGame(true);
            else Field.canTouch = true;
        });
    }

    /// <summary>A loss was shown: the run can be taken up again, or is over.</summary>
    protected virtual void OnGameOver()
    {
        if (IsTrial)
        {
            EffectStopTrialThemes();
            return;
        }
        if (!gamelogic.isListenThisSong && gamelogic.CanContinue() && !ChordaraGameplayData.IsChallengeMode())
        {
            if (continuePopup.Length > 0) SSSceneManager.Instance?.PopUp(continuePopup, this);
            else SceneManager.Instance.OpenPopup(Scenes.ContinuePopupABApr1, new ProgressLose(Answer, gamelogic.numContinue));
            return;
        }
        EndGame("saga_failed");
    }

    protected virtual void Answer(bool isContinue)
    {
        if (isContinue) ContinueGame(false);
        else EndGame();
    }

    private static bool IsTrial => GlobalService.Instance.playmode == GAME_PLAY_MODE.TRIALTHEMES;

    protected override void Update()
    {
        if (IsTrial && gamelogic.CurrentState == GameState.Playing && ChordaraGameplayData.Instance.timeInGamePlay >= trial.trialTime) EffectStopTrialThemes();
    }

    /// <summary>The time for trying the song is up: the stage fades, and its pack is offered.</summary>
    private void EffectStopTrialThemes()
    {
        gamelogic.CurrentState = GameState.GameOver;
        Field.canTouch = false;
        gamelogic.scoreDisplay?.FadeOutScore(0.5f);
        Field.FadeOutSound();
        if (ChordaraGameplayData.Instance.currentThemes is { } theme) theme.EffectShowBlurBG(trial.LoadTrialBaner);
        else trial.LoadTrialBaner();
    }

    private void EndGame(string reason)
    {
        Field.gameStarted = false;
        Field.ForceStopSound();
        var run = SongRun.Current;
        run.End(run.IsPlayedOut ? RunOutcome.Completed : reason == "user_quit" ? RunOutcome.Quit : RunOutcome.Lost, reason);
        SmoothSwichScene.Show(true, CoverSeconds);
        SceneManager.Instance.OpenScene(Scenes.ResultUI, this);

        var next = GlobalService.Instance;
        if (next.isInTutorialNewUser) AnalyticsHelper.Instance.LogNormalAnalytic("FN Song End Tutorial");
        else AnalyticsHelper.Instance.LogNormalAnalytic("FN Song End All", "From", next.isInChartList ? "ChartList" : "Single");
        next.isInChartList = false;
        AnalyticsHelper.Instance.AddFirebaseSegmentTimeEnd();
    }
}
