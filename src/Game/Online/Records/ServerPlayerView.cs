using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>A player of a battle, as the server tells of them; also what the game tells of its own player.</summary>
public sealed class ServerPlayerView : IBaseMessage, IBaseResponse, IBaseRequest
{
    /// <summary>Names the player on the server, for one connection.</summary>
    public string? sid;

    /// <summary>The player's account; "UserId_" and a number for a player without one.</summary>
    public string? user_id;

    public string? user_name;
    public int score;

    /// <summary>A <see cref="PLAYER_VIEW_STATUS"/>.</summary>
    public int status;

    public string? room_id;
    public int win, lose, crown, level, elo;
    public string? country;

    /// <summary>The place in the room, from 1.</summary>
    public int rank;

    /// <summary>The place in the season.</summary>
    public int battleRank;

    public string? avatarType, avatarFrameType, avatarFrameSubType, platform, device_id;
    public int maxReport, version;

    /// <summary>Seconds for which the player may not chat.</summary>
    public int banTime;

    private int result;

    public int result_code { get => result; set => result = value; }

    public int type { get; set; }

    public JsonObject ToJsonObject()
    {
        var json = new JsonObject();
        json.Write("type", type);
        json.Write("sid", sid);
        json.Write("user_id", user_id);
        json.Write("user_name", user_name);
        json.Write("score", score);
        json.Write("status", status);
        json.Write("room_id", room_id);
        json.Write("win", win);
        json.Write("lose", lose);
        json.Write("crown", crown);
        json.Write("level", level);
        json.Write("elo", elo);
        json.Write("battleRank", battleRank);
        json.Write("country", country);
        json.Write("avatarType", avatarType);
        json.Write("avatarFrameType", avatarFrameType);
        json.Write("avatarFrameSubType", avatarFrameSubType);
        json.Write("device_id", device_id);
        json.Write("banTime", banTime);
        json.Write("maxReport", maxReport);
        json.Write("version", version);
        return json;
    }

    public void AppendJsonObject(JsonObject? json)
    {
        if (json == null) return;
        json.Read("result_code", ref result);
        json.Read("banTime", ref banTime);
        json.Read("sid", ref sid);
        json.Read("user_id", ref user_id);
        json.Read("user_name", ref user_name);
        json.Read("score", ref score);
        json.Read("status", ref status);
        json.Read("room_id", ref room_id);
        json.Read("win", ref win);
        json.Read("lose", ref lose);
        json.Read("crown", ref crown);
        json.Read("level", ref level);
        json.Read("elo", ref elo);
        json.Read("rank", ref rank);
        json.Read("battleRank", ref battleRank);
        json.Read("country", ref country);
        json.Read("avatarType", ref avatarType);
        json.Read("avatarFrameType", ref avatarFrameType);
        json.Read("avatarFrameSubType", ref avatarFrameSubType);
        json.Read("device_id", ref device_id);
    }
}
