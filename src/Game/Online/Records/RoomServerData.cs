using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>A battle room. The server tells what has changed, and that is merged into the one record that all screens look at.</summary>
/// <remarks>A player stays the same object for as long as they are in the room; screens hold on to it.</remarks>
public sealed class RoomServerData : IBaseMessage, IBaseResponse
{
    /// <summary>The number that players tell each other.</summary>
    public string? unique_id;

    public string? room_name;
    public int max_player, member_count;

    /// <summary>A <see cref="ROOM_STATUS"/>.</summary>
    public int status;

    /// <summary>A <see cref="ROOM_TYPE"/>.</summary>
    public int room_type;

    /// <summary>The sid of the host.</summary>
    public string? owner;

    /// <summary>Tells whether there is one; the word itself never comes.</summary>
    public string? password;

    /// <summary>Seconds until a room with <see cref="auto_mode"/> starts by itself.</summary>
    public int time_to_start;

    public bool auto_mode;

    /// <summary>In the order of their places.</summary>
    public List<ServerPlayerView>? list_player_view;

    /// <summary>Null while none is chosen.</summary>
    public DataSongInfor? songData;

    private int result;

    public int result_code { get => result; set => result = value; }

    public ROOM_TYPE RoomType() => (ROOM_TYPE)room_type;

    public ROOM_STATUS RoomStatus() => (ROOM_STATUS)status;

    public ServerPlayerView? GetPlayer(string? sid) => list_player_view?.Find(player => player.sid == sid);

    public void AppendJsonObject(JsonObject? json)
    {
        if (json == null) return;
        json.Read("result_code", ref result);
        json.Read("unique_id", ref unique_id);
        json.Read("room_name", ref room_name);
        json.Read("max_player", ref max_player);
        json.Read("member_count", ref member_count);
        json.Read("status", ref status);
        json.Read("room_type", ref room_type);
        json.Read("owner", ref owner);
        json.Read("password", ref password);
        json.Read("time_to_start", ref time_to_start);
        json.Read("auto_mode", ref auto_mode);
        if (json["list_player_view"] is JsonArray players) MergePlayers(players);
        if (json["songData"] is JsonObject song) (songData ??= new DataSongInfor()).AppendJsonObject(song);
    }

    private void MergePlayers(JsonArray told)
    {
        list_player_view ??= [];
        var present = new HashSet<string>();
        foreach (var each in told)
        {
            // Nobody can be recognised without it.
            if (each is not JsonObject view || view.Text("sid") is not { } sid) continue;
            present.Add(sid);
            if (GetPlayer(sid) is not { } player) list_player_view.Add(player = new ServerPlayerView());
            player.AppendJsonObject(view);
        }
        list_player_view.RemoveAll(player => !present.Contains(player.sid!));
        list_player_view.Sort(static (one, other) => one.rank.CompareTo(other.rank));
    }
}
