using System.Text.Json.Nodes;

namespace Server.Battles;

/// <summary>Up to four players who play the same song at once. Everybody in it hears what changes.</summary>
/// <param name="id">The number that players tell each other.</param>
/// <param name="isRanked">Formed by the server for a quick match; nobody owns it.</param>
internal sealed partial class BattleRoom(int id, string name, string password, bool isRanked, IReadOnlyDictionary<int, BattleSong> songs, Func<string?, int, string?> count)
{
    private const int Seats = 4, SecondsToStart = 20;

    /// <summary>Tells that there is a password; the word itself goes to nobody.</summary>
    private const string HasPassword = "HAVE_PASS";

    private readonly List<Seat> seats = [];
    private string owner = "";
    private bool isStartingItself;
    private BattleSong? song;

    public string Id { get; } = id.ToString();

    public bool IsRanked => isRanked;

    public RoomStatus Status { get; private set; } = RoomStatus.Open;

    public bool IsFull => seats.Count >= Seats;

    public bool IsEmpty => seats.All(static seat => seat.Person == null);

    public bool IsInMatch => Status is RoomStatus.WaitSync or RoomStatus.Running;

    private IEnumerable<Seat> Here => seats.Where(static seat => !seat.IsAway);

    public bool Opens(string word) => password == word;

    public bool IsOwner(BattlePlayer player) => owner == player.Sid;

    public Seat? SeatOf(string? sid) => seats.Find(seat => seat.Sid == sid);

    public void Enter(BattlePlayer player, double now)
    {
        if (!isRanked && owner.Length == 0) owner = player.Sid;
        seats.Add(new Seat(player.Sid, player.Card) { Person = player });
        player.Room = this;
        if (isRanked && seats.Count == 1) nextRival = now + BeforeFirstRival;
    }

    public void TellMembers() => Tell(Push.RoomInfo, Whole());

    /// <summary>In a running match the others keep seeing where the player stood.</summary>
    public void Leave(BattlePlayer player, double now)
    {
        player.Room = null;
        if (SeatOf(player.Sid) is not { } seat) return;
        seat.Person = null;
        if (IsInMatch || Status == RoomStatus.Finish) seat.Status = SeatStatus.Gone;
        else seats.Remove(seat);
        if (IsOwner(player)) owner = seats.Find(static other => other.Person != null)?.Sid ?? "";
        TellMembers();
        if (Status == RoomStatus.WaitSync) StartWhenReady(now);
        else if (Status == RoomStatus.Running) ShowPlaces(now);
    }

    public void Kick(Seat seat, KickReason reason, double now)
    {
        if (seat.Person is not { } player) return;
        Leave(player, now);
        player.Tell(Push.Kicked, new JsonObject { ["reason"] = (int)reason });
    }

    public void Close(double now)
    {
        Status = RoomStatus.Finish;
        foreach (var seat in seats.ToList()) Kick(seat, KickReason.RoomClosed, now);
    }

    /// <summary>After a match its players come back one by one; the first opens the room again.</summary>
    public void ComeBack(BattlePlayer player)
    {
        if (Status == RoomStatus.Finish && !isRanked)
        {
            Status = RoomStatus.Open;
            seats.RemoveAll(static other => other.Person == null);
            foreach (var other in seats) (other.Status, other.IsAway) = (SeatStatus.Wait, true);
        }
        if (SeatOf(player.Sid) is not { IsAway: true } seat) return;
        seat.IsAway = false;
        TellMembers();
    }

    public void Choose(BattleSong? chosen)
    {
        song = chosen;
        if (chosen == null) Tell(Push.ResetSong, []);
        else Tell(Push.Song, chosen.Told.DeepClone().AsObject());
    }

    public void StartItself(bool isOn)
    {
        isStartingItself = isOn;
        Tell(Push.ChangedMode, Whole());
    }

    public void Tell(Push push, JsonObject body)
    {
        body["type"] = (int)push;
        var packet = SocketIOConnection.Event("message", body);
        foreach (var seat in Here) seat.Person?.Connection?.Send(packet);
    }

    /// <summary>As it stands in the list of rooms.</summary>
    public JsonObject Outline() => new()
    {
        ["unique_id"] = Id, ["room_name"] = name, ["max_player"] = Seats, ["member_count"] = Here.Count(), ["status"] = (int)Status,
        ["room_type"] = isRanked ? 2 : 1, ["owner"] = owner, ["password"] = password.Length > 0 ? HasPassword : "",
        ["time_to_start"] = SecondsToStart, ["auto_mode"] = isStartingItself,
    };

    public JsonObject Whole()
    {
        var whole = Outline();
        if (!IsInMatch && Status != RoomStatus.Finish)
            for (var i = 0; i < seats.Count; i++) seats[i].Rank = i + 1;
        whole["list_player_view"] = new JsonArray([.. Here.Select(static seat => seat.Whole())]);
        if (song != null) whole["songData"] = song.Told.DeepClone();
        return whole;
    }
}
