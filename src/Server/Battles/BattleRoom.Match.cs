using System.Text.Json.Nodes;

namespace Server.Battles;

// A match: all load the song, play it, and lose one after the other.
internal sealed partial class BattleRoom
{
    private const double BeforeFirstRival = 6, BetweenRivals = 1.2, TimeToGetReady = 35, LongestMatch = 600;

    /// <summary>Whoever has not scored for so long is not playing any more.</summary>
    private const double LongestPause = 60;

    /// <summary>From the moment when all are ready to the first second of the song.</summary>
    private const double CountDown = 4;

    /// <summary>What clocks and the way of a report may differ by.</summary>
    private const double Allowance = 2;

    /// <summary>Players of the computer show their places this often.</summary>
    private const double BetweenPlaces = 0.5;

    private static readonly string[] rivalNames = ["Aria", "Bruno", "Clara", "Dario", "Elena", "Felix", "Greta", "Hugo", "Ida", "Jonas", "Kira", "Leo", "Mila", "Nino", "Olga", "Paul", "Rosa", "Sami", "Tessa", "Vito"];

    /// <summary>What their ids begin with.</summary>
    private const string Computer = "computer-";

    /// <summary>The game has so many pictures of them.</summary>
    private const int Portraits = 4;

    private double nextRival, readyUntil, startedAt, nextPlaces;
    private bool hasNews;

    public void Move2GamePlay(double now)
    {
        if (Status != RoomStatus.Open || Here.Count() < 2) return;
        // Nobody waits for those who have not come back from the last match.
        foreach (var seat in seats.Where(static seat => seat.IsAway)) seat.Person!.Room = null;
        seats.RemoveAll(static seat => seat.IsAway);
        song ??= SongFor(seats.Average(static seat => seat.Person?.Strength ?? seat.Strength));
        (Status, readyUntil) = (RoomStatus.WaitSync, now + TimeToGetReady);
        foreach (var seat in seats)
        {
            (seat.Status, seat.Score, seat.ScoredAt) = (seat.Person == null ? SeatStatus.Running : SeatStatus.Wait, 0, now);
            seat.Rival = seat.Person == null ? new ComputerRival(song, seat.Strength, Random.Shared) : null;
        }
        Tell(Push.Move2GamePlay, Whole());
    }

    public void Ready(Seat seat, double now)
    {
        if (Status != RoomStatus.WaitSync || seat.Status != SeatStatus.Wait) return;
        seat.Status = SeatStatus.Running;
        Tell(Push.SyncStatus, Standings());
        StartWhenReady(now);
    }

    /// <summary>A score that goes down, or that nobody can have by now, is no score.</summary>
    public void Score(Seat seat, int score, bool isLost, double now)
    {
        if (Status != RoomStatus.Running || seat.Status != SeatStatus.Running) return;
        if (score >= seat.Score && score <= song!.MostAfter(now - startedAt - CountDown + Allowance)) seat.Reach(score, now);
        else if (!isLost) return;
        if (isLost) seat.Status = SeatStatus.Lost;
        ShowPlaces(now);
    }

    /// <summary>Does what is due by now.</summary>
    public void Step(double now)
    {
        switch (Status)
        {
            case RoomStatus.Open when isRanked && now >= nextRival: AddRival(now); break;
            case RoomStatus.WaitSync when now >= readyUntil: GoOnWithoutTheLate(now); break;
            case RoomStatus.Running: StepMatch(now); break;
        }
    }

    private void AddRival(double now)
    {
        nextRival = now + BetweenRivals;
        if (!IsFull)
        {
            var strength = Math.Clamp(seats.Find(static seat => seat.Person != null)!.Person!.Strength + (Random.Shared.NextDouble() - 0.5) * 0.3, 0, 1);
            // None looks like another one.
            var free = rivalNames.Where(name => seats.All(seat => !seat.Sid.StartsWith(Computer, StringComparison.Ordinal) || PictureOf(seat.Sid[Computer.Length..]) != PictureOf(name))).ToArray();
            var called = free[Random.Shared.Next(free.Length)];
            seats.Add(new Seat(Computer + called, new JsonObject
            {
                ["user_id"] = "UserId_" + called, ["user_name"] = called, ["avatarType"] = $"computer_{PictureOf(called)}", ["country"] = Rankings.ComputerPlayers.Country,
                ["level"] = 1 + (int)(strength * 40), ["elo"] = 100 + (int)(strength * 1400),
            }) { Strength = strength });
            TellMembers();
        }
        else
        {
            Move2GamePlay(now);
        }
    }

    private static int PictureOf(string rival) => 1 + Array.IndexOf(rivalNames, rival) % Portraits;

    private void GoOnWithoutTheLate(double now)
    {
        foreach (var seat in seats.Where(static seat => seat.Status == SeatStatus.Wait).ToList()) Kick(seat, KickReason.TooLateReady, now);
    }

    /// <summary>Who has left holds nobody up; one player alone has nobody to play with.</summary>
    private void StartWhenReady(double now)
    {
        if (Status != RoomStatus.WaitSync || seats.Any(static seat => seat.Status == SeatStatus.Wait)) return;
        if (seats.Count(static seat => seat.Status == SeatStatus.Running) < 2)
        {
            Status = RoomStatus.Finish;
            Tell(Push.ErrorToPlay, []);
            // The games lead everybody out of the room.
            foreach (var seat in seats)
            {
                seat.Person?.Room = null;
                seat.Person = null;
            }
            return;
        }
        (Status, startedAt) = (RoomStatus.Running, now);
        foreach (var seat in seats) seat.ScoredAt = now;
        Order();
        Tell(Push.ReadyToPlay, []);
    }

    private void StepMatch(double now)
    {
        foreach (var seat in seats)
        {
            if (seat.Rival is not { } rival || seat.Status != SeatStatus.Running) continue;
            rival.PlayUntil(now - startedAt - CountDown);
            hasNews |= rival.Score != seat.Score || rival.IsLost;
            seat.Reach(rival.Score, now);
            if (rival.IsLost) seat.Status = SeatStatus.Lost;
        }
        foreach (var seat in seats.Where(seat => seat is { Status: SeatStatus.Running, Person: not null } && now - seat.ScoredAt > LongestPause + CountDown).ToList())
            Kick(seat, KickReason.NoScore, now);
        if (Status == RoomStatus.Running && (hasNews && now >= nextPlaces || now - startedAt > LongestMatch)) ShowPlaces(now);
    }

    private void ShowPlaces(double now)
    {
        (nextPlaces, hasNews) = (now + BetweenPlaces, false);
        Order();
        var running = seats.Where(static seat => seat.Status == SeatStatus.Running).ToList();
        // The last one who plays has won with the first point more than all others.
        var isDecided = running.Count == 0 || running is [{ Rank: 1 } last] && seats.All(seat => seat == last || seat.Score < last.Score) || now - startedAt > LongestMatch;
        if (isDecided) End();
        else Tell(Push.Places, Standings());
    }

    /// <summary>A ranked match counts for the season of everybody who has scored and is still here.</summary>
    private void End()
    {
        Status = RoomStatus.Finish;
        foreach (var seat in seats)
        {
            if (seat.Person is not { } player) continue;
            var end = Standings();
            if (isRanked && seat.Score > 0 && count(player.Account, seat.Rank - 1) is { } ticket) end["season_ticket"] = ticket;
            player.Tell(Push.Finish, end);
        }
    }

    private void Order()
    {
        var rank = 0;
        foreach (var seat in seats.OrderByDescending(static seat => seat.Score).ThenBy(static seat => seat.ScoredAt)) seat.Rank = ++rank;
    }

    private JsonObject Standings() => new()
    {
        ["status"] = (int)Status, ["list_player_view"] = new JsonArray([.. seats.Select(static seat => seat.Standing())]),
    };

    /// <summary>One that a player of that strength can hold out.</summary>
    private BattleSong SongFor(double strength)
    {
        var level = 1 + strength * 8;
        var near = songs.Values.OrderBy(song => Math.Abs(song.Level - level)).Take(8).ToArray();
        return near[Random.Shared.Next(near.Length)];
    }
}
