using System.Security.Cryptography;
using System.Text.Json;

namespace Server.Battles;

/// <summary>All players and rooms. One thing happens at a time; each takes some microseconds, and sending happens elsewhere.</summary>
/// <remarks>
/// A lost connection keeps its place for <see cref="TimeToComeBack"/> seconds. Who connects again with the same secret (the "pid" of
/// the last connection, or a "key" of their own) goes on as the same player, and leaves the room after that time unless they do
/// something in it: most games don't go back, and nobody should wait for them.
///
/// On eight cores with other work one process held 400 matches of four with every score back at the players within 50 ms
/// (tools/BattleLoad.cs measures it); of 600 one report in eight took longer. A gate for each room in place of one for all would
/// carry more, and after that several processes behind one address: each gives its rooms numbers of its own, by which the address
/// finds the process, and all count for the seasons in one database.
/// </remarks>
/// <param name="isAccount">Whether somebody here has that id.</param>
/// <param name="count">Counts a ranked battle for an account, null for none, and the place from 0. Whoever has none gets a ticket back.</param>
internal sealed partial class BattleHall(TimeProvider clock, IReadOnlyDictionary<int, BattleSong> songs, Func<string, bool> isAccount, Func<string?, int, string?> count)
{
    public static readonly TimeSpan BetweenSteps = TimeSpan.FromMilliseconds(50);

    private const double TimeToComeBack = 20;
    private const int ShortestKey = 32, LongestKey = 64, FirstRoom = 100;

    private readonly Lock gate = new();
    private readonly long start = clock.GetTimestamp();
    private readonly Dictionary<string, BattlePlayer> players = [];
    private readonly Dictionary<string, BattleRoom> rooms = [];

    /// <summary>Until when somebody may not chat.</summary>
    private readonly Dictionary<string, double> bans = [];

    private int lastRoom = FirstRoom - 1;

    private double Now => clock.GetElapsedTime(start).TotalSeconds;

    public BattlePlayer Meet(SocketIOConnection connection, JsonElement auth, string? account)
    {
        var (last, own) = (auth.Text("pid", LongestKey) ?? "", auth.Text("key", LongestKey) ?? "");
        lock (gate)
        {
            var player = players.GetValueOrDefault(last) ?? players.GetValueOrDefault(own);
            if (player == null)
            {
                var key = own.Length >= ShortestKey ? own : RandomNumberGenerator.GetHexString(ShortestKey, true);
                players[key] = player = new BattlePlayer(RandomNumberGenerator.GetHexString(20, true), key);
            }
            player.Connection?.Drop();
            player.Connection = connection;
            player.Account = account;
            // The server may be the last one to notice.
            if (player.Room != null) player.LostAt ??= Now;
            return player;
        }
    }

    /// <summary>Who says goodbye leaves at once.</summary>
    public void Lose(BattlePlayer player, SocketIOConnection connection)
    {
        lock (gate)
        {
            // They may be back already.
            if (player.Connection != connection) return;
            (player.Connection, player.LostAt) = (null, Now);
            if (connection.IsLeft) Forget(player);
        }
    }

    /// <summary>Does what is due by now.</summary>
    public void Step()
    {
        lock (gate)
        {
            // Mostly nobody is here, and this runs beside the game.
            if (players.Count == 0 && rooms.Count == 0) return;
            var now = Now;
            foreach (var player in players.Values.Where(player => now - player.LostAt > TimeToComeBack).ToList())
            {
                if (player.Connection == null) Forget(player);
                else Leave(player);
            }
            foreach (var room in rooms.Values.ToList())
            {
                try
                {
                    room.Step(now);
                }
                catch (Exception error)
                {
                    // The fault of one room is nothing to the others.
                    Stage.Log.Exception("battles", error, "A room is closed");
                    room.Close(now);
                }
                if (room.IsEmpty) rooms.Remove(room.Id);
            }
        }
    }

    private void Forget(BattlePlayer player)
    {
        Leave(player);
        players.Remove(player.Key);
    }

    private void Leave(BattlePlayer player)
    {
        player.LostAt = null;
        if (player.Room is not { } room) return;
        room.Leave(player, Now);
        if (room.IsEmpty) rooms.Remove(room.Id);
    }

    private BattleRoom Open(string name, string password, bool isRanked)
    {
        var room = new BattleRoom(++lastRoom, name, password, isRanked, songs, count);
        rooms[room.Id] = room;
        return room;
    }
}
