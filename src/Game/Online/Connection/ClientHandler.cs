using Stage.Nodes;

namespace Game.Online;

/// <summary>
/// What a screen of the battles is made of: it hears the server while it is shown, and asks it for things. Several are shown at once,
/// and each hears everything.
/// </summary>
public abstract partial class ClientHandler : Component
{
    private SocketIOManager? heard;

    public RequestType currentRequestType { get; protected set; }

    protected static SocketIOManager Manager => SocketIOManager.Instance;

    protected static RoomServerData? Room => Manager.Room;

    protected static string Sid => Manager.sid;

    protected static MutiplayerMode mode => Manager.mode;

    protected static bool isLogin => Manager.isLogin;

    public static bool IsConnected() => Manager.IsConnected();

    public static void Connect(MutiplayerMode mode) => Manager.Connect(mode);

    public static void Close() => Manager.Close();

    /// <summary>The player is the host of the room.</summary>
    public static bool IsOwner() => Room is { } room && room.owner == Sid;

    public static ServerPlayerView? GetCurrentPlayer() => Room?.GetPlayer(Sid);

    public void CheckInternet(Action<bool> callback) => Run(Manager.CheckInternetConnection(callback));

    protected override void Enabled() => RegisterEvent();

    protected override void Disabled() => UnregisterEvent();

    /// <summary>Without the connection nothing here goes on: tells the player, and leads to the main menu.</summary>
    protected void LeaveLost()
    {
        UnregisterEvent();
        CheckInternet(static isOnline => BattleMessage.Show(isOnline ? "312" : "142", BattleMessage.ToMainMenu));
    }

    /// <summary>The same when the server closes.</summary>
    protected void LeaveClosed()
    {
        UnregisterEvent();
        Close();
        BattleMessage.Show("193", BattleMessage.ToMainMenu);
    }

    /// <summary>Hears everything once, however often it is called.</summary>
    public void RegisterEvent()
    {
        UnregisterEvent();
        heard = Manager;
        heard.OnConnected += OnConnected;
        heard.OnDisconnected += OnDisconnected;
        heard.OnRoomInfoStatus += OnRoomInfoStatus;
        heard.OnRoomChat += OnRoomChat;
        heard.OnPlayerWasKicked += OnPlayerWasKicked;
        heard.OnRoomMove2GamePlay += OnRoomMove2GamePlay;
        heard.OnRoomChangedMode += OnRoomChangedMode;
        heard.OnRoomUpdateSongInfo += OnRoomUpdateSongInfo;
        heard.OnRoomResetSong += OnRoomResetSong;
        heard.OnReported += OnReported;
        heard.OnRoomSyncStatus += OnRoomSyncStatus;
        heard.OnRoomReadyToPlay += OnRoomReadyToPlay;
        heard.OnRoomSyncBehavior += OnRoomSyncBehavior;
        heard.OnRoomErrorToPlay += OnRoomErrorToPlay;
        heard.OnRoomFinish += OnRoomFinish;
        heard.OnRoomEmo += OnRoomEmo;
        heard.OnServerMaintain += OnServerMaintain;
    }

    public void UnregisterEvent()
    {
        if (heard == null) return;
        heard.OnConnected -= OnConnected;
        heard.OnDisconnected -= OnDisconnected;
        heard.OnRoomInfoStatus -= OnRoomInfoStatus;
        heard.OnRoomChat -= OnRoomChat;
        heard.OnPlayerWasKicked -= OnPlayerWasKicked;
        heard.OnRoomMove2GamePlay -= OnRoomMove2GamePlay;
        heard.OnRoomChangedMode -= OnRoomChangedMode;
        heard.OnRoomUpdateSongInfo -= OnRoomUpdateSongInfo;
        heard.OnRoomResetSong -= OnRoomResetSong;
        heard.OnReported -= OnReported;
        heard.OnRoomSyncStatus -= OnRoomSyncStatus;
        heard.OnRoomReadyToPlay -= OnRoomReadyToPlay;
        heard.OnRoomSyncBehavior -= OnRoomSyncBehavior;
        heard.OnRoomErrorToPlay -= OnRoomErrorToPlay;
        heard.OnRoomFinish -= OnRoomFinish;
        heard.OnRoomEmo -= OnRoomEmo;
        heard.OnServerMaintain -= OnServerMaintain;
        heard = null;
    }

    protected virtual void OnConnected() { }

    /// <summary>The room still stands; it is gone right after.</summary>
    protected virtual void OnDisconnected() { }

    protected virtual void OnRoomInfoStatus(RoomServerData room) { }

    protected virtual void OnRoomMove2GamePlay(RoomServerData room) { }

    protected virtual void OnRoomChat(string sid, string content) { }

    protected virtual void OnPlayerWasKicked(ReasonKickOut reason) { }

    protected virtual void OnRoomChangedMode(RoomServerData room) { }

    protected virtual void OnRoomFinish(RoomServerData room) { }

    protected virtual void OnRoomEmo(string sid, int emoIdx) { }

    protected virtual void OnRoomErrorToPlay() { }

    protected virtual void OnRoomReadyToPlay() { }

    protected virtual void OnRoomSyncBehavior(RoomServerData room) { }

    protected virtual void OnRoomSyncStatus(RoomServerData room) { }

    protected virtual void OnRoomUpdateSongInfo(DataSongInfor song) { }

    protected virtual void OnRoomResetSong() { }

    protected virtual void OnServerMaintain() { }

    protected virtual void OnReported() { }
}
