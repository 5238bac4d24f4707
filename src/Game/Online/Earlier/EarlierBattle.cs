/*
 * Leads the shared course of an online match on the older lanes: waiting for the room, the
 * countdown, the start of the song and a loss. A subclass's scene builder has to call BuildMatch
 * and make its result before OnEnableFS runs, because that hides the result and uses what was
 * built. After that the parsed song and the messages of MessageBus drive the match, until Disabled
 * takes the subscriptions off. Standing holds the room as it was last taken from SocketIOManager,
 * and the panels are drawn from it.
 */
using Game.Analytics;
using Game.Gameplay.Scene;
using Game.Gameplay.TapDriven;
using Stage.Nodes;
using Stage.Storage;
using Stage.Ui;

namespace Game.Online;

/// <summary>A match on the lanes of an earlier engine. Matches of today are led by <see cref="GamePlayOnlineCtrl"/>; these scenes are opened by their names.</summary>
public abstract class EarlierBattle : MainGameSceneControllerSyncOp3
{
    /// <summary>
    /// The greater number lies on top: the waiting panel and the countdown cover the players'
    /// places, and the result covers both.
    /// </summary>
    private const int PlacesOrder = 20, WaitingOrder = 40, ResultOrder = 50;

    private WaittingPanelControll waittingPanel = null!;
    private CountDownController countDown = null!;

    /// <summary>The program was left since the match began.</summary>
    public bool isAppHasPause { get; private set; }

    /// <summary>
    /// While this is true, OnMeDie ignores a loss. OnEnableFS clears it for the next match.
    /// </summary>
    public bool onFinishRom { get; protected set; }

    public BattleStanding Standing { get; } = new();

    protected PlayerInGameController PlayersInGame { get; private set; } = null!;

    protected static AnalyticsHelper Reports => AnalyticsHelper.Instance;

    public override void OnEnableFS()
    {
        HideResult();
        base.OnEnableFS();
        // Taking the handlers off first keeps a second enabling, without Disabled in between, from
        // leaving them registered twice.
        Unsubscribe();
        Subscribe();
        isAppHasPause = onFinishRom = false;
        Reports.LogNormalAnalytic("Battle Mode click");
    }

    /// <summary>Nobody leaves a match in the middle.</summary>
    public override void OnKeyBack() { }

    /// <summary>All are ready.</summary>
    public void StartCountDown()
    {
        waittingPanel.Node.IsOn = false;
        countDown.StartCountDown(OnCountDownCompleted);
    }

    public override void StartNewGame()
    {
        // A call that comes while the start is already under way is dropped, or the sound and the
        // report would come twice.
        if (currentState == UIState.TransitioningToGamePlay) return;
        // The start can also come without StartCountDown, so the panel has to be put away here
        // too.
        waittingPanel.Node.IsOn = false;
        base.StartNewGame();
        // Nobody taps a start tile: the song begins for all at once.
        gamelogic.OnStartGame(true);
        Field.PlaySoundStart();
        Reports.LogNormalAnalytic("Battle Mode play");
    }

    protected abstract void HideResult();

    /// <summary>The player is out.</summary>
    protected abstract void OnMeDieOnline();

    /// <summary>
    /// Reached through the callback given to StartCountDown. A subclass may override it to hold the
    /// start back.
    /// </summary>
    protected virtual void OnCountDownCompleted()
    {
        countDown.Node.IsOn = false;
        StartNewGame();
    }

    /// <summary>The song waits for the others.</summary>
    protected override void OnSongParsed(bool isParsed)
    {
        // A parsed song starts nothing yet: the loader gives way to the waiting panel, and the
        // match begins with StartCountDown or StartNewGame.
        levelLoader.Hide();
        RefreshWaiting();
    }

    protected void RefreshWaiting()
    {
        // The room is read again before drawing, so the panel shows it as it is at this call.
        Standing.Take(SocketIOManager.Instance.Room, SocketIOManager.Instance.sid);
        waittingPanel.RefreshSyncUI(Standing);
    }

    protected override void OnGameOver()
    {
        // The way to continue is offered only when all four conditions hold; a preference that was
        // never stored counts as 1. The popup gets Answer as its callback, so the game stays
        // undecided until the player replies. Otherwise the field is stopped at once.
        if (!gamelogic.isListenThisSong && gamelogic.CanContinue() && Preferences.GetInt("OFF_ADS_TUTORIAL", 1) == 1 && !ChordaraGameplayData.IsChallengeMode())
            App.SceneManager.Instance.OpenPopup(Scenes.ContinuePopupABApr1, new ProgressLose(Answer, gamelogic.numContinue));
        else
            Field.gameStarted = false;
    }

    protected override void Answer(bool isContinue)
    {
        if (isContinue) ContinueGame(false);
        else Field.gameStarted = false;
    }

    protected override void Disabled()
    {
        base.Disabled();
        Unsubscribe();
    }

    /// <summary>
    /// The flag only gathers: after Paused, a later notice of another kind leaves it true, and
    /// OnEnableFS alone resets it.
    /// </summary>
    protected override void Noticed(AppNotice notice) => isAppHasPause |= notice == AppNotice.Paused;

    protected virtual void Subscribe()
    {
        MessageBus.Instance.Subscribe(MessageBusType.OnMeDieOnline, OnMeDie);
        MessageBus.Instance.Subscribe(MessageBusType.Evt_Online_Disconnect, OnDisconnect);
    }

    /// <summary>
    /// Has to mirror Subscribe. An override that adds handlers there must take the same ones off
    /// here, or they would still be called for a scene that was left.
    /// </summary>
    protected virtual void Unsubscribe()
    {
        MessageBus.Instance.Unsubscribe(MessageBusType.OnMeDieOnline, OnMeDie);
        MessageBus.Instance.Unsubscribe(MessageBusType.Evt_Online_Disconnect, OnDisconnect);
    }

    protected virtual void OnDisconnect(Message message) => gamelogic.PauseGame();

    /// <returns>What lies over everything, for the result.</returns>
    protected Box BuildMatch()
    {
        var waiting = GamePlayOnlineCtrl.Layer(Node, "Waiting", WaitingOrder);
        waittingPanel = WaittingPanelControll.Build(waiting);
        countDown = Templates.Create(nameof(CountDownController), waiting.Node).Get<CountDownController>()!;
        var places = GamePlayOnlineCtrl.Layer(Node, "Places", PlacesOrder);
        PlayersInGame = PlayerInGameController.Build(places);
        // The subclass draws on the places' layer, so its additions stay below the waiting panel
        // and the result.
        BuildOver(places);
        return GamePlayOnlineCtrl.Layer(Node, "ResultLayer", ResultOrder);
    }

    /// <summary>What lies over the lanes besides the players.</summary>
    protected virtual void BuildOver(Box places) { }

    private void OnMeDie(Message message)
    {
        // After a win the result is still to come, and a late message about a loss must not open
        // the wrong one.
        if (onFinishRom) return;
        OnMeDieOnline();
        Reports.LogNormalAnalytic("FN Song End All", "From", "Online");
    }
}
