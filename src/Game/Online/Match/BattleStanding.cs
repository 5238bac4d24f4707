namespace Game.Online;

/// <summary>How the match stands, as the server last told it. It is kept when the connection has ended, for the result still needs it.</summary>
public sealed class BattleStanding
{
    /// <summary>The first one leads.</summary>
    public IReadOnlyList<ServerPlayerView> Players { get; private set; } = [];

    /// <summary>The player's own.</summary>
    public string Sid { get; private set; } = "";

    public string RoomId { get; private set; } = "";

    public ROOM_TYPE Type { get; private set; } = ROOM_TYPE.RANK;

    public bool IsHost { get; private set; }

    /// <summary>The server has closed the match: these places count.</summary>
    public bool IsFinished { get; private set; }

    public bool IsRanked => Type == ROOM_TYPE.RANK;

    public ServerPlayerView? Own => Players.FirstOrDefault(player => player.sid == Sid);

    /// <summary>From 0; the last one for a player whom the server has forgotten.</summary>
    public int OwnPlace
    {
        get
        {
            for (var i = 0; i < Players.Count; i++)
                if (Players[i].sid == Sid) return i;
            return Math.Max(0, Players.Count - 1);
        }
    }

    public void Take(RoomServerData? room, string sid)
    {
        if (room == null || IsFinished) return;
        Players = room.list_player_view ?? [];
        (Sid, RoomId, Type, IsHost) = (sid, room.unique_id ?? "", room.RoomType(), room.owner == sid);
    }

    public void Finish(RoomServerData room, string sid)
    {
        Take(room, sid);
        // Whoever goes back to the room now changes nothing of it.
        Players = [.. Players];
        IsFinished = true;
    }
}
