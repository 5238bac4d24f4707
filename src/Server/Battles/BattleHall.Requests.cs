using System.Text.Json;
using System.Text.Json.Nodes;

namespace Server.Battles;

// What players ask for. Whatever they may not do, or that makes no sense, changes nothing.
internal sealed partial class BattleHall
{
    private const int LongestName = 40, LongestPassword = 40, LongestLine = 200, MostRoomsListed = 100, MostReports = 3, MostEmoticons = 100;
    private const double BetweenLines = 0.8, BetweenEmoticons = 0.25, BanTime = 3600;

    /// <summary>Marks players without an account.</summary>
    private const string Guest = "UserId_";

    public void Take(BattlePlayer player, Request request, JsonElement data, Action<JsonObject> answer)
    {
        // Reading the accounts takes longer than all the rest.
        var isAllowed = request switch
        {
            Request.Login => MayCallThemselves(player, data.Text("user_id", LongestName) ?? ""),
            Request.UpdateProfile => player.IsLoggedIn && (data.Text("user_id", LongestName) is not { } id || MayCallThemselves(player, id)),
            _ => player.IsLoggedIn,
        };
        lock (gate) answer(isAllowed ? Do(player, request, data) : Answer(Outcome.LoginFailed));
    }

    private static JsonObject Answer(Outcome outcome, JsonObject? with = null)
    {
        with ??= [];
        with["result_code"] = (int)outcome;
        return with;
    }

    private JsonObject Do(BattlePlayer player, Request request, JsonElement data)
    {
        switch (request)
        {
            case Request.Login: return Login(player, data);
            case Request.RoomList:
                var listed = rooms.Values.Where(static room => !room.IsRanked).OrderBy(static room => room.IsInMatch).Take(MostRoomsListed);
                return Answer(Outcome.Ok, new JsonObject { ["room_list"] = new JsonArray([.. listed.Select(static room => room.Outline())]) });
            case Request.CreateRoom: return Create(player, data);
            case Request.JoinRoom: return Join(player, data.Text("unique_id", LongestName) ?? "", data.Text("password", LongestPassword) ?? "");
            case Request.JoinQuickMatch: JoinQuickMatch(player); break;
            case Request.UpdateProfile: player.Introduce(data); break;
            // Who is out already has what they want.
            case Request.LeaveRoom: Leave(player); break;
            default: return player.Room is { } room ? DoInRoom(player, room, request, data) : Answer(Outcome.RoomNotThere);
        }
        return Answer(Outcome.Ok);
    }

    private JsonObject DoInRoom(BattlePlayer player, BattleRoom room, Request request, JsonElement data)
    {
        var (seat, now) = (room.SeatOf(player.Sid)!, Now);
        player.LostAt = null;
        switch (request)
        {
            case Request.FetchRoom:
                room.ComeBack(player);
                return Answer(Outcome.Ok, room.Whole());
            case Request.Ready2Play: room.Ready(seat, now); break;
            case Request.SyncScore when data.AsNumber() is { } score: room.Score(seat, score, false, now); break;
            case Request.PlayerMiss: room.Score(seat, data.AsNumber() ?? 0, true, now); break;
            case Request.Chat: Chat(player, room, data.Text("content", LongestLine)); break;
            case Request.Emoticon when data.AsNumber() is >= 0 and < MostEmoticons and var emoticon && now - player.LastFelt >= BetweenEmoticons:
                player.LastFelt = now;
                room.Tell(Push.Emoticon, new JsonObject { ["sid"] = player.Sid, ["emo"] = emoticon });
                break;
            case Request.ReportUser: Report(player, room.SeatOf(data.Text("sid", LongestName))?.Person); break;
            default: return room.IsOwner(player) && !room.IsInMatch ? DoAsOwner(player, room, request, data) : Answer(Outcome.Unknown);
        }
        return Answer(Outcome.Ok);
    }

    private JsonObject DoAsOwner(BattlePlayer player, BattleRoom room, Request request, JsonElement data)
    {
        switch (request)
        {
            case Request.KickOut when room.SeatOf(data.AsText(LongestName)) is { } seat && seat.Person != player: room.Kick(seat, KickReason.OwnerKicked, Now); break;
            case Request.ChooseSong when BattleSong.Choose(data, songs) is { } song: room.Choose(song); break;
            case Request.ResetSong: room.Choose(null); break;
            case Request.Move2GamePlay: room.Move2GamePlay(Now); break;
            case Request.AutoPlay when data.ValueKind is JsonValueKind.True or JsonValueKind.False:
                room.StartItself(data.GetBoolean());
                return Answer(Outcome.Ok, room.Outline());
            default: return Answer(Outcome.Unknown);
        }
        return Answer(Outcome.Ok);
    }

    /// <summary>The id of an account here belongs to whoever brought its ticket.</summary>
    private bool MayCallThemselves(BattlePlayer player, string id) =>
        id.Length > 0 && (id.StartsWith(Guest, StringComparison.Ordinal) || id == player.Account || !isAccount(id));

    private JsonObject Login(BattlePlayer player, JsonElement data)
    {
        player.Introduce(data);
        player.IsLoggedIn = true;
        player.MostReports = Math.Clamp(data.Number("maxReport") ?? MostReports, 1, MostReports);
        var answer = new JsonObject { ["sid"] = player.Sid, ["banTime"] = (int)Math.Max(bans.GetValueOrDefault(player.Identity) - Now, 0) };
        // Who comes back in time finds the room again.
        if (player.Room is { } room) answer["room_id"] = room.Id;
        return Answer(Outcome.Ok, answer);
    }

    private JsonObject Create(BattlePlayer player, JsonElement data)
    {
        Leave(player);
        var room = Open(data.Text("room_name", LongestName) ?? "", data.Text("password", LongestPassword) ?? "", false);
        room.Enter(player, Now);
        return Answer(Outcome.Ok, room.Whole());
    }

    private JsonObject Join(BattlePlayer player, string id, string password)
    {
        if (!rooms.TryGetValue(id, out var room) || room.IsRanked) return Answer(Outcome.RoomNotThere);
        if (player.Room == room)
        {
            player.LostAt = null;
            room.ComeBack(player);
            return Answer(Outcome.Ok, room.Whole());
        }
        if (!room.Opens(password)) return Answer(Outcome.WrongPassword);
        if (room.Status != RoomStatus.Open) return Answer(Outcome.RoomPlaying);
        if (room.IsFull) return Answer(Outcome.RoomFull);
        Leave(player);
        room.Enter(player, Now);
        room.TellMembers();
        return Answer(Outcome.Ok, room.Whole());
    }

    private void JoinQuickMatch(BattlePlayer player)
    {
        if (player.Room is not { IsRanked: true, Status: RoomStatus.Open } room)
        {
            Leave(player);
            room = rooms.Values.FirstOrDefault(static room => room is { IsRanked: true, Status: RoomStatus.Open, IsFull: false }) ?? Open("", "", true);
            room.Enter(player, Now);
        }
        player.LostAt = null;
        room.TellMembers();
    }

    private void Chat(BattlePlayer player, BattleRoom room, string? line)
    {
        if (string.IsNullOrWhiteSpace(line) || Now < bans.GetValueOrDefault(player.Identity) || Now - player.LastSpoke < BetweenLines) return;
        player.LastSpoke = Now;
        room.Tell(Push.Chat, new JsonObject { ["sid"] = player.Sid, ["content"] = line });
    }

    /// <summary>Several players have to report somebody; one of them counts once.</summary>
    private void Report(BattlePlayer player, BattlePlayer? reported)
    {
        if (reported == null || reported == player || !reported.Reporters.Add(player.Sid) || reported.Reporters.Count < reported.MostReports) return;
        reported.Reporters.Clear();
        foreach (var (identity, until) in bans)
        {
            if (until < Now) bans.Remove(identity);
        }
        bans[reported.Identity] = Now + BanTime;
        reported.Tell(Push.Reported, new JsonObject { ["banTime"] = (int)BanTime });
    }
}
