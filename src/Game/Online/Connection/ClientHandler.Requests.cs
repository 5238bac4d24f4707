using System.Text.Json.Nodes;
using Game.Config;
using Game.Profile;

namespace Game.Online;

// One method a request. What only a host may do is not even sent for others, and then nobody is called back.
public abstract partial class ClientHandler
{
    public void SendMessage2Server(IBaseRequest request) => Manager.Emit(request);

    public void SendMessage2Server<T>(IBaseRequest request, Action<T> callback) where T : IBaseResponse, new() => Manager.Emit(request, callback);

    public void Login(ServerPlayerView player, Action<ResponseType, ServerPlayerView> callback)
    {
        player.type = (int)(currentRequestType = RequestType.Login);
        SendMessage2Server<ServerPlayerView>(player, reply =>
        {
            var code = (ResponseType)reply.result_code;
            if (code == ResponseType.Ok) (Manager.isLogin, Manager.sid) = (true, reply.sid ?? "");
            callback(code, reply);
        });
    }

    public void GetAvailableRoomList(Action<ListServerRoom> callback) =>
        SendMessage2Server(new DefaultRequest((int)(currentRequestType = RequestType.RequestRoomList)), callback);

    public void KickOut(string sid)
    {
        if (MayAsHost()) Send(RequestType.KickOut, sid);
    }

    public void ChooseSong(DataSongInfor song)
    {
        if (MayAsHost()) Send(RequestType.ChooseSong, song.ToJsonObject());
    }

    public void ChangeAutoMode(bool isAuto, Action<ResponseType> callback)
    {
        if (!MayAsHost()) return;
        Manager.Emit(Body(RequestType.AutoPlay, isAuto), (code, reply) =>
        {
            if (code == ResponseType.Ok) Room?.AppendJsonObject(reply);
            callback(code);
        });
    }

    public void CreateRoom(string room_name, string password, Action<ResponseType> callback) =>
        Enter(RequestType.CreateRoom, new JsonObject { ["room_name"] = room_name, ["password"] = password }, callback);

    public void JoinRoom(string unique_id, string password, Action<ResponseType> callback) =>
        Enter(RequestType.JoinRoom, new JsonObject { ["unique_id"] = unique_id, ["password"] = password }, callback);

    /// <summary>Reads the whole room again.</summary>
    public void FetchDataRoom(Action<ResponseType> callback) => Enter(RequestType.FetchRoom, null, callback);

    public void LeaveRoom(Action<ResponseType> callback)
    {
        if (Room is not { } room)
        {
            Stage.Log.Error("battles", "Room null");
            return;
        }
        Manager.Emit(Body(RequestType.LeaveRoom, new JsonObject { ["unique_id"] = room.unique_id }), (code, _) =>
        {
            if (code == ResponseType.Ok) Manager.Room = null;
            callback(code);
        });
    }

    public void JoinQuickMatch()
    {
        Manager.Room = null;
        Send(RequestType.JoinQuickMatch);
    }

    public void Chat(string content) => Send(RequestType.Chat, new JsonObject { ["content"] = content });

    public void ShowEmo(int emo) => Send(RequestType.Emoticon, emo);

    public void Move2GamePlay()
    {
        if (MayAsHost()) Send(RequestType.Move2GamePlay);
    }

    public void Ready2Play() => Send(RequestType.Ready2Play);

    public void SyncScore(int score) => Send(RequestType.SyncScore, score);

    /// <summary>The player has lost, with that score.</summary>
    public void PlayerDie(int score) => Send(RequestType.PlayerMiss, score);

    public void ResetRoomSong()
    {
        if (MayAsHost()) Send(RequestType.ResetSong);
    }

    public void ReportUser(string? userId, string? roomId, string? sid)
    {
        if (string.IsNullOrEmpty(userId) || string.IsNullOrEmpty(roomId) || string.IsNullOrEmpty(sid)) return;
        Send(RequestType.ReportUser, new JsonObject { ["user_id"] = userId, ["room_id"] = roomId, ["sid"] = sid });
    }

    /// <param name="needUpdateAll">Tells of the rest of the profile too, for players with an account.</param>
    public void UpdateProfile(int elo, int win, int lose, bool needUpdateAll)
    {
        var data = new JsonObject { ["elo"] = elo, ["win"] = win, ["lose"] = lose };
        var profile = PlayerDataService.Instance.GetPlayerData();
        if (needUpdateAll && !string.IsNullOrEmpty(profile.facebook_id))
        {
            data["user_id"] = profile.facebook_id;
            data["user_name"] = profile.facebook_name;
            data["crown"] = profile.GetTotalCrown();
            data["level"] = profile.Level;
            data["country"] = GeoLocationManager.GetCountryCode();
            data["battleRank"] = APIRankingController.GetLastRank();
            data["avatarType"] = APIRankingController.ShownAvatar;
            data["avatarFrameType"] = APIRankingController.Frame;
            data["avatarFrameSubType"] = APIRankingController.SubFrame;
            data["platform"] = "android";
        }
        Send(RequestType.UpdateProfile, data);
    }

    /// <summary>The answer becomes the room.</summary>
    private void Enter(RequestType type, JsonObject? data, Action<ResponseType> callback) => Manager.Emit<RoomServerData>(Body(type, data), reply =>
    {
        var code = (ResponseType)reply.result_code;
        if (code == ResponseType.Ok) Manager.Room = reply;
        callback(code);
    });

    private void Send(RequestType type, JsonNode? data = null) => Manager.Emit(Body(type, data));

    private JsonObject Body(RequestType type, JsonNode? data)
    {
        currentRequestType = type;
        var body = new JsonObject { ["type"] = (int)type };
        if (data != null) body["data"] = data;
        return body;
    }

    private static bool MayAsHost()
    {
        if (IsOwner()) return true;
        Stage.Log.Warning("battles", "this feature for HOST only");
        return false;
    }
}
