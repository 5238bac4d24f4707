using Server.Accounts;
using Server.Rankings;

namespace Server.Seasons;

/// <summary>Who has how many points in which season, and what they have won. Only the battles of this server give points.</summary>
internal sealed class SeasonBook
{
    private static readonly TimeSpan ticketLife = TimeSpan.FromHours(1);
    private static readonly int[] pointsOfPlace = [100, 50, 30, 10];

    private readonly TimeProvider clock;
    private readonly Store store;
    private readonly Tickets tickets;

    /// <summary>Ended seasons don't change any more.</summary>
    private Ended? last;

    public SeasonBook(ServerOptions options, Store store)
    {
        (clock, this.store, tickets) = (options.Clock, store, new Tickets(options.Data));
        store.Run($"""
            CREATE TABLE IF NOT EXISTS season_points (account TEXT NOT NULL, season INTEGER NOT NULL, points INTEGER NOT NULL, battles INTEGER NOT NULL,
                wins INTEGER NOT NULL, claimed INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, season)) STRICT
            """, $"CREATE TABLE IF NOT EXISTS season_avatars (account TEXT NOT NULL, avatar TEXT NOT NULL, worn INTEGER NOT NULL DEFAULT 0, PRIMARY KEY (account, avatar)) STRICT",
            $"CREATE TABLE IF NOT EXISTS season_tickets (id TEXT PRIMARY KEY) STRICT");
    }

    private sealed record Ended(int Season, List<SeasonPlayer> Table);

    public DateTimeOffset Now => clock.GetUtcNow();

    public int Season => SeasonCalendar.At(Now);

    /// <summary>Counts a ranked battle.</summary>
    /// <param name="place">From 0.</param>
    public void Add(string account, int place)
    {
        var (points, wins) = (pointsOfPlace[Math.Min(place, pointsOfPlace.Length - 1)], place == 0 ? 1 : 0);
        store.Run($"""
            INSERT INTO season_points (account, season, points, battles, wins) VALUES ({account}, {Season}, {points}, 1, {wins})
            ON CONFLICT DO UPDATE SET points = points + excluded.points, battles = battles + 1, wins = wins + excluded.wins
            """);
    }

    /// <summary>Whoever played without an account can count the battle for the one they open afterwards.</summary>
    public string TicketFor(int place) => tickets.Make("season", $"{Guid.NewGuid():N}:{place}", ticketLife);

    /// <summary>False for a ticket that is not from here, or was used before.</summary>
    public bool Redeem(string account, string? ticket)
    {
        if (tickets.Check("season", ticket)?.Split(':') is not [var id, var place]) return false;
        if (store.Run($"INSERT OR IGNORE INTO season_tickets VALUES ({id})") == 0) return false;
        Add(account, int.Parse(place));
        return true;
    }

    /// <summary>Everybody who has points, people and computer players, the first one first.</summary>
    public List<SeasonPlayer> Table(int season)
    {
        if (season < 1) return [];
        if (last is { } known && season == known.Season) return known.Table;
        var people = store.Read($"""
            SELECT id, name, accounts.avatar, country, level, points, battles, wins, worn.avatar FROM season_points JOIN accounts ON id = season_points.account
            LEFT JOIN season_avatars AS worn ON worn.account = id AND worn.worn = 1 WHERE season = {season}
            """, static row => new SeasonPlayer(new Account(row.GetString(0), row.GetString(1), row.GetString(2), row.GetString(3), row.GetInt32(4), false),
                row.GetInt32(5), row.GetInt32(6), row.GetInt32(7), row.IsDBNull(8) ? "" : row.GetString(8)));
        List<SeasonPlayer> table = [.. people.Concat(ComputerPlayersIn(season)).Where(static player => player.Points > 0).OrderByDescending(static player => player.Points)];
        if (season < Season) last = new Ended(season, table);
        return table;
    }

    /// <returns>From 1; 0 without points.</returns>
    public int RankOf(string account, int season)
    {
        var rank = Find();
        if (rank > 0 || !HasPrize(account, season)) return rank;
        // Their last battle ended with the season, after its table was made.
        last = null;
        return Find();

        int Find() => Table(season).FindIndex(player => player.Account.Id == account) + 1;
    }

    /// <summary>False where nothing is to be had: the season still runs, the player was not there, or has it already.</summary>
    public bool HasPrize(string account, int season) =>
        season < Season && store.Read($"SELECT 1 FROM season_points WHERE account = {account} AND season = {season} AND claimed = 0", static _ => true).Count > 0;

    public void Claim(string account, int season)
    {
        if (!HasPrize(account, season)) return;
        store.Run([$"UPDATE season_points SET claimed = 1 WHERE account = {account} AND season = {season}", .. SeasonPrizes.For(season, RankOf(account, season)).avatar
            .Select(avatar => (FormattableString)$"INSERT OR IGNORE INTO season_avatars (account, avatar) VALUES ({account}, {avatar})")]);
    }

    /// <summary>Players wear what they have won; anything else is the picture of their account.</summary>
    public void Wear(string account, string avatar) => store.Run($"UPDATE season_avatars SET worn = avatar = {avatar} WHERE account = {account}");

    /// <summary>They play a little every day, the strong ones with more luck.</summary>
    private IEnumerable<SeasonPlayer> ComputerPlayersIn(int season)
    {
        var share = SeasonCalendar.ShareOf(season, Now);
        return ComputerPlayers.All.ById.Values.Select(player =>
        {
            var (strength, luck) = (ComputerPlayers.StrengthOf(player), ComputerPlayers.Chance(player.Id, "season " + season));
            var battles = (int)((6 + 20 * luck) * share);
            var wins = (int)(battles * strength * 0.8);
            return new SeasonPlayer(player, wins * pointsOfPlace[0] + (battles - wins) * pointsOfPlace[2], battles, wins, "");
        });
    }
}
