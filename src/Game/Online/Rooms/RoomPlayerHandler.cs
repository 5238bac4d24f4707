using Game.Analytics;
using Game.App;
using Game.Profile;

namespace Game.Online;

/// <summary>Asks the server for rooms: which there are, a new one, a place in one. One request at a time leads into a room.</summary>
public sealed class RoomPlayerHandler : ClientHandler
{
    /// <summary>A room is being opened or entered.</summary>
    public bool userAction { get; private set; }

    /// <summary>The rooms, or null when the server did not say.</summary>
    public event Action<ListServerRoom?> Listed = static _ => { };

    public static bool IsLogined() => IsConnected() && isLogin;

    /// <summary>What tells the player why they are not in the room.</summary>
    public static string KeyOf(ResponseType code) => code switch
    {
        ResponseType.Room_Not_Exist => "437",
        ResponseType.Room_Playing => "433",
        ResponseType.Room_Full => "432",
        ResponseType.Wrong_Password => "819",
        _ => "438",
    };

    /// <summary>The player has a place: shows the room.</summary>
    /// <returns>Whether the connection knows the room.</returns>
    public static bool EnterRoom(string report)
    {
        OnlineAnalyticHelper.LogEventOnlineWithResult(report, Room != null ? OnlineAnalyticHelper.STATE_EVENT.successful : OnlineAnalyticHelper.STATE_EVENT.fail);
        if (Room is not { } room) return false;
        OnlineAnalyticHelper.SetCurrentLocation(OnlineAnalyticHelper.LOCATION.in_room_cm);
        if (room.list_player_view is { Count: 1 }) AnalyticsHelper.Instance.LogOnline("MP Room", "");
        SceneManager.Instance.OpenScene(Scenes.Lobby, ROOM_TYPE.NORMAL);
        return true;
    }

    public void RequestRoomList() => GetAvailableRoomList(list =>
    {
        var isThere = list.result_code == (int)ResponseType.Ok;
        Listed(isThere ? list : null);
        if (!isThere) OnConnectionError("438", (ResponseType)list.result_code);
    });

    public void CreateGameRoom(string roomName, string password)
    {
        if (userAction) return;
        userAction = true;
        CreateRoom(roomName, password, code =>
        {
            userAction = false;
            PlayerDataService.Instance.CurrentRoomBattlePass = password;
            if (code == ResponseType.Ok && EnterRoom(OnlineAnalyticHelper.ONLINEMODE_CM_CREATEROOM)) return;
            if (code != ResponseType.Ok) OnlineAnalyticHelper.LogEventOnlineWithResult(OnlineAnalyticHelper.ONLINEMODE_CM_CREATEROOM, OnlineAnalyticHelper.STATE_EVENT.fail);
            OnConnectionError(null, ResponseType.Unknow);
        });
    }

    /// <param name="answered">The server has said yes or no.</param>
    public void JoinGameRoom(string room_id, string password, Action answered)
    {
        if (userAction) return;
        userAction = true;
        JoinRoom(room_id, password, code =>
        {
            // Whoever has given up waiting is not led into a room.
            if (!userAction) return;
            userAction = false;
            answered();
            if (code == ResponseType.Ok)
            {
                PlayerDataService.Instance.CurrentRoomBattlePass = password;
                if (EnterRoom(OnlineAnalyticHelper.ONLINEMODE_CM_JOINROOM)) return;
            }
            else
            {
                var asked = currentRequestType;
                CheckInternet(isOnline => OnlineAnalyticHelper.LogEventOnlineError(code, asked, "", isOnline));
                OnlineAnalyticHelper.LogEventOnlineWithResult(OnlineAnalyticHelper.ONLINEMODE_CM_JOINROOM, OnlineAnalyticHelper.STATE_EVENT.fail);
            }
            OnConnectionError(KeyOf(code), ResponseType.Unknow);
        });
    }

    /// <summary>No answer has come, and none is waited for.</summary>
    public void GiveUp() => userAction = false;

    /// <param name="key">Of the text; without one the room could not be opened.</param>
    public static void OnConnectionError(string? key, ResponseType resCode) =>
        BattleMessage.ShowError(key != null ? Localization.Get(key) : $"{Localization.Get("850")}\n{{{(int)resCode}}}");

    protected override void OnDisconnected()
    {
        userAction = false;
        LeaveLost();
    }

    protected override void OnServerMaintain() => LeaveClosed();
}
