using System.Text.Json.Nodes;

namespace Game.Online;

/// <summary>The rooms that players have opened.</summary>
public sealed class ListServerRoom : IBaseResponse
{
    private int result;

    /// <summary>Null until a list arrives.</summary>
    public List<RoomServerData>? room_list;

    public int result_code { get => result; set => result = value; }

    public void AppendJsonObject(JsonObject? json)
    {
        if (json == null) return;
        json.Read("result_code", ref result);
        if (json["room_list"] is not JsonArray rooms) return;
        room_list = [];
        foreach (var each in rooms)
        {
            var room = new RoomServerData();
            room.AppendJsonObject(each as JsonObject);
            room_list.Add(room);
        }
    }
}
