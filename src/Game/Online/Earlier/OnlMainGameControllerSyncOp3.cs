/*
 * Plays a match that the room's messages steer: they refresh the waiting panel, start the song and
 * keep the places up to date. Messages pairs each kind with its handler, and Subscribe and
 * Unsubscribe walk through it after the base class has dealt with its own. Standing is shared with
 * the result, so each change of places is taken once and then drawn either by the result or by the
 * list of players in the game. The result has to be built before the scene is enabled, as
 * HideResult uses it.
 */
using Game.App;
using Game.Gameplay.TapDriven;
using Stage.Nodes;
using Stage.Storage;

namespace Game.Online;

/// <summary>A match on the lanes of the previous engine. What the server tells the room reaches it as messages.</summary>
public sealed class OnlMainGameControllerSyncOp3 : EarlierBattle
{
    public const string Name = "OnlMainGameSyncOp3";

    private const string SeenKey = "ONBOARDING_ONLINE", PlayedKey = "PLAY_ONLINE_MODE";

    private ResultOnlineControllerSyncOp3 result = null!;

    /// <summary>
    /// Made on first use and then kept, so that subscribing and unsubscribing go through the same
    /// pairs. A new message needs only a new row here.
    /// </summary>
    private (MessageBusType Kind, Action<Message> Heard)[] Messages => field ??=
    [
        (MessageBusType.Evt_Room_Sync_Status, _ => RefreshWaiting()),
        (MessageBusType.Evt_Room_Ready_To_Play, _ => OnReadyToPlay()),
        (MessageBusType.Evt_Kick_out, static _ => Reports.LogNormalAnalyticParamInt("OnRoomKickout", "Quantity", 1)),
        (MessageBusType.Evt_SyncBehaviorToRoom, _ => OnPlacesChanged()),
        (MessageBusType.Evt_Room_Error_To_Play, static _ => BattleMessage.Show("189", static () => SceneManager.Instance.OpenScene(Scenes.MergeSceneUI_3))),
    ];

    public override void OnSet(object? data)
    {
        base.OnSet(data);
        // Written only while it still reads 0, so later visits store nothing.
        if (Preferences.GetInt(SeenKey) == 0) Preferences.SetInt(SeenKey, 1);
    }

    public override void OnEnableFS()
    {
        base.OnEnableFS();
        Preferences.SetInt(PlayedKey, 0);
    }

    /// <summary>
    /// The base class swallows the back key; here the result decides what it does.
    /// </summary>
    public override void OnKeyBack() => result.OnKeyBack();

    protected override void HideResult() => result.Node.IsOn = false;

    protected override void OnSongParsed(bool isParsed)
    {
        base.OnSongParsed(isParsed);
        Reports.LogOnline("MP Player Song Ready", "");
        Reports.LogOnline("MP Player Ready Play", "");
        Reports.LogTimeMoveToGPToReadySong();
    }

    protected override void OnCountDownCompleted()
    {
        // The game may be over before the countdown ends, and then the song must not start.
        if (gamelogic.CurrentState != GameState.GameOver) base.OnCountDownCompleted();
    }

    protected override void OnMeDieOnline()
    {
        // A repeated message about the loss must neither set the result up again nor report it
        // twice.
        if (result.isSetup) return;
        result.Setup();
        Reports.LogOnline("MP Player die", "");
        Reports.LogNormalAnalytic("MP_Custom_finish");
    }

    protected override void OnDisconnect(Message message)
    {
        LogV2.Log("OnServerDisconnect:1");
        base.OnDisconnect(message);
    }

    protected override void Subscribe()
    {
        base.Subscribe();
        foreach (var (kind, heard) in Messages) MessageBus.Instance.Subscribe(kind, heard);
    }

    protected override void Unsubscribe()
    {
        base.Unsubscribe();
        foreach (var (kind, heard) in Messages) MessageBus.Instance.Unsubscribe(kind, heard);
    }

    private void OnReadyToPlay()
    {
        // The song starts straight from this message, without the countdown. Standing is taken
        // next, because Setup and Refresh both draw the players from it.
        StartNewGame();
        Standing.Take(SocketIOManager.Instance.Room, SocketIOManager.Instance.sid);
        PlayersInGame.Setup(Standing);
        PlayersInGame.Refresh(Standing);
        Reports.LogOnline("MP Player Battle Start", "");
    }

    private void OnPlacesChanged()
    {
        Standing.Take(SocketIOManager.Instance.Room, SocketIOManager.Instance.sid);
        // Once the result is set up it takes over the drawing, and the list in the game is no
        // longer refreshed.
        if (result.isSetup) result.RefreshUI();
        else PlayersInGame.Refresh(Standing);
    }

    [SceneTemplate(Name)]
    private static void Build(Node scene)
    {
        var controller = EarlierScenes.BuildPrevious<OnlMainGameControllerSyncOp3>(scene);
        // BuildMatch comes first, since its return value is the page for the result. The result
        // then receives the Standing that OnPlacesChanged fills before it calls RefreshUI.
        controller.result = ResultOnlineControllerSyncOp3.Build(controller.BuildMatch());
        (controller.result.Standing, controller.result.CloseConnection) = (controller.Standing, ClientHandler.Close);
    }
}
