using System.Text.Json.Nodes;
using Game.Config;
using Game.Profile;
using Stage.Frame;

namespace Game.Online;

// What the server tells by itself: it changes the room first, then everybody hears of it.
public sealed partial class SocketIOManager
{
    public event Action OnConnected = static () => { };
    public event Action OnDisconnected = static () => { };
    public event Action<RoomServerData> OnRoomInfoStatus = static _ => { };

    /// <summary>Who says what.</summary>
    public event Action<string, string> OnRoomChat = static (_, _) => { };

    public event Action<ReasonKickOut> OnPlayerWasKicked = static _ => { };
    public event Action<RoomServerData> OnRoomMove2GamePlay = static _ => { };
    public event Action<RoomServerData> OnRoomChangedMode = static _ => { };
    public event Action<DataSongInfor> OnRoomUpdateSongInfo = static _ => { };
    public event Action OnRoomResetSong = static () => { };
    public event Action<RoomServerData> OnRoomSyncStatus = static _ => { };
    public event Action OnRoomReadyToPlay = static () => { };
    public event Action<RoomServerData> OnRoomSyncBehavior = static _ => { };
    public event Action OnRoomErrorToPlay = static () => { };
    public event Action<RoomServerData> OnRoomFinish = static _ => { };
    public event Action OnServerMaintain = static () => { };

    /// <summary>Others have reported the player, who may not chat for a while.</summary>
    public event Action OnReported = static () => { };

    /// <summary>Who shows which emoticon.</summary>
    public event Action<string, int> OnRoomEmo = static (_, _) => { };

    internal void Take(JsonObject body)
    {
        if (body.Whole("type") is not { } type) return;
        Room ??= new RoomServerData();
        switch ((MessageTypeFromServer)type)
        {
            case MessageTypeFromServer.OnRoomInfoStatus: Merge(body, OnRoomInfoStatus); break;
            case MessageTypeFromServer.OnRoomChat when AbtestController.Instance.GetOptionAb(ABName.AB_CUSTOM_MATCH_CHAT) >= 0:
                if (body.Text("sid") is { } speaker && body.Text("content") is { } content) OnRoomChat(speaker, content);
                break;
            case MessageTypeFromServer.OnPlayerWasKicked:
                Room = null;
                OnPlayerWasKicked((ReasonKickOut)(body.Whole("reason") ?? (int)ReasonKickOut.RoomClosed));
                break;
            case MessageTypeFromServer.OnRoomMove2GamePlay: Merge(body, OnRoomMove2GamePlay); break;
            case MessageTypeFromServer.OnRoomChangedMode: Merge(body, OnRoomChangedMode); break;
            case MessageTypeFromServer.OnRoomUpdateSongInfo:
                Room.songData = new DataSongInfor();
                Room.songData.AppendJsonObject(body);
                OnRoomUpdateSongInfo(Room.songData);
                break;
            case MessageTypeFromServer.OnRoomSyncStatus: Merge(body, OnRoomSyncStatus); break;
            case MessageTypeFromServer.OnRoomReadyToPlay: OnRoomReadyToPlay(); break;
            case MessageTypeFromServer.OnRoomSyncBehavior: Merge(body, OnRoomSyncBehavior); break;
            case MessageTypeFromServer.OnRoomErrorToPlay: OnRoomErrorToPlay(); break;
            case MessageTypeFromServer.OnRoomFinish:
                APIRankingController.Instance.SeasonTicket = body.Text("season_ticket");
                Merge(body, OnRoomFinish);
                break;
            case MessageTypeFromServer.OnServerMaintain: OnServerMaintain(); break;
            case MessageTypeFromServer.OnRoomResetSong: OnRoomResetSong(); break;
            case MessageTypeFromServer.OnReported:
                if (body.Whole("banTime") is { } seconds && PlayerDataService.Instance.CurrentBattleUser is { } own)
                    (own.banTime, PlayerDataService.Instance.timeSinceLoginBM) = (seconds, (float)Time.RealNow);
                OnReported();
                break;
            case MessageTypeFromServer.OnRoomEmo:
                if (body.Text("sid") is { } sender && body.Whole("emo") is { } emoticon) OnRoomEmo(sender, emoticon);
                break;
        }
    }

    private void Merge(JsonObject body, Action<RoomServerData> tell)
    {
        Room!.AppendJsonObject(body);
        tell(Room);
    }
}
