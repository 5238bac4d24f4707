/*
 * Serves the season calls of the ranking API by turning what SeasonBook knows into the shapes the
 * game reads. The book holds the points, claims and tables; this class keeps no state besides it.
 * Calls mapped with MapForm are the same for everybody, while those mapped with MapOwnForm act for
 * the account that the caller is resolved to. A finished season goes through Ending, which shows
 * the prize, and then setClaimed, which records it and adds its avatars.
 */
using Microsoft.AspNetCore.Builder;
using Server.Accounts;

namespace Server.Seasons;

/// <summary>The seasons of ranked battles: what they give, who is ahead, and how they ended. Players are who their ticket says.</summary>
internal sealed class SeasonService
{
    private const int Ok = 1, HasReward = 2, NothingWon = 3, Error = -1;
    private const int MostRows = 100, LongestText = 1000;

    private readonly SeasonBook book;

    private SeasonService(SeasonBook book) => this.book = book;

    public static void Map(WebApplication app, ServerOptions options)
    {
        var store = new Store(options.Data);
        var accounts = new AccountBook(options, store);
        var service = new SeasonService(new SeasonBook(options, store));
        app.MapForm("/ranking/api/fetchSeason", (_, _) => service.Season());
        app.MapForm("/ranking/api/top", (_, _) => service.Top());
        app.MapForm("/ranking/api/getAllAvatar", static (_, _) => new { result_code = Ok, data = SeasonPrizes.Avatars });
        app.MapOwnForm("/ranking/api/rankMe", accounts, (caller, _) => service.Own(caller));
        // A missing season becomes 0, for which no points are stored, so Ending answers
        // NothingWon.
        app.MapOwnForm("/ranking/api/getUserSeason", accounts, (caller, sent) => service.Ending(caller, sent.Number("season") ?? 0));
        app.MapOwnForm("/ranking/api/setClaimed", accounts, (caller, sent) =>
        {
            // Claim does nothing if there is no open prize, so a repeated call changes nothing and
            // still gets Ok.
            service.book.Claim(caller.Id, sent.Number("season") ?? 0);
            return new { result_code = Ok };
        });
        app.MapOwnForm("/ranking/api/postScore", accounts, (caller, sent) =>
        {
            // What the battle was worth stands in its ticket, whatever else was sent.
            var isNew = service.book.Redeem(caller.Id, sent.Text("ticket", LongestText));
            // A ticket counts once: sending it again finds its id already stored, adds no points
            // and gets Error.
            return new { result_code = isNew ? Ok : Error, season = service.book.Season };
        });
        app.MapOwnForm("/ranking/api/postProfile", accounts, (caller, sent) =>
        {
            // An empty name equals none of the avatars that can be won, so Wear takes off whatever
            // was worn and the account's picture shows again.
            service.book.Wear(caller.Id, sent.Text("avatarType", LongestText) ?? "");
            return new { result_code = Ok };
        });
    }

    private object Season()
    {
        // A whole season of 14 days is 1,209,600,000 milliseconds, which still fits the int that
        // time_left is cast to.
        var (season, now) = (book.Season, book.Now);
        var end = SeasonCalendar.EndOf(season);
        return new
        {
            result_code = Ok,
            time_left = (int)(end - now).TotalMilliseconds,
            data = new
            {
                season, total_players = book.Table(season).Count, time_start = SeasonCalendar.StartOf(season).ToUnixTimeMilliseconds(), time_end = end.ToUnixTimeMilliseconds(),
                duration = SeasonCalendar.Days, season_rewards = SeasonPrizes.Of(season),
            },
        };
    }

    private object Top()
    {
        // In season 1 the table before is empty, so nobody has a frame.
        var season = book.Season;
        // Frames are worn through the season after the one that gave them.
        var before = book.Table(season - 1).Take(MostRows).Select(static (player, i) => (player.Account.Id, Rank: i + 1)).ToDictionary();
        return new
        {
            result_code = Ok,
            data = book.Table(season).Take(MostRows).Select(player =>
            {
                // Rank 2 gives "crown,second", split into frame and medal; rank 4 gives "laurel"
                // alone, so the medal stays empty. Players outside the first 100 of the season
                // before get neither.
                var frame = before.TryGetValue(player.Account.Id, out var rank) ? SeasonPrizes.For(season - 1, rank).rank_frame.Split(',') : [];
                return new
                {
                    facebook_id = player.Account.Id, facebook_name = player.Account.Name, country = player.Account.Country.ToLowerInvariant(), level = player.Account.Level,
                    battle_points = player.Points, total_battle = player.Battles, total_win = player.Wins, avatarType = player.Avatar.Length > 0 ? player.Avatar : player.Account.Avatar,
                    avatarFrameType = frame.ElementAtOrDefault(0) ?? "", subFrameType = frame.ElementAtOrDefault(1) ?? "",
                };
            }),
        };
    }

    /// <summary>
    /// The rank counts in the whole table, not just the rows that Top shows. Without points the
    /// index is -1, which gives rank 0.
    /// </summary>
    private object Own(Account caller)
    {
        var table = book.Table(book.Season);
        var index = table.FindIndex(player => player.Account.Id == caller.Id);
        return new { result_code = Ok, rank_me = index + 1, battle_points = index < 0 ? 0 : table[index].Points };
    }

    private object Ending(Account caller, int season)
    {
        if (season >= book.Season) return new { result_code = Ok, season, current_season = book.Season };
        if (!book.HasPrize(caller.Id, season)) return new { result_code = NothingWon, season, current_season = book.Season };
        // Claim finds the rank in the same way, so the prize shown here is the one whose avatars
        // it grants.
        var rank = book.RankOf(caller.Id, season);
        return new { result_code = HasReward, final_rank = rank, season, current_season = book.Season, data = SeasonPrizes.For(season, rank) };
    }
}
